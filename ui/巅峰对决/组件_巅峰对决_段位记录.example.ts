/*
 * Opens the grade record without parameters for the player of example-duel.
 */
import { screenExample } from '#design/example';
import { PeakDuelRankRecord } from '#features/peakDuel/peak-duel-rank-record';
import { prepareDuel } from './example-duel';

export default screenExample(PeakDuelRankRecord, { prepare: prepareDuel, typical: undefined });
