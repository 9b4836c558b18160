import { screenExample } from '#design/example';
import { PeakDuelRankRecord } from '#features/peakDuel/peak-duel-rank-record';
import { takeOver } from './example-duel';

export default screenExample(PeakDuelRankRecord, { prepare: takeOver, typical: undefined });
