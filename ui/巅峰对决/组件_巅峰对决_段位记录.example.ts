import { PeakDuelRankRecord } from '#features/peakDuel/peak-duel-rank-record';
import { screenExample } from '../../design/example';
import { takeOver } from './example-duel';

export default screenExample(PeakDuelRankRecord, { prepare: takeOver, typical: undefined });
