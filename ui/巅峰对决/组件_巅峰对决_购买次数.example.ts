/*
 * Pairs the screen for adding challenges with two sample parameter sets that differ in the
 * selected index.
 */
import { screenExample } from '#design/example';
import { PeakDuelAddChallengeCount } from '#features/peakDuel/peak-duel-add-challenge-count';
import { prepareDuel } from './example-duel';

export default screenExample(PeakDuelAddChallengeCount, {
  prepare: prepareDuel,
  typical: { selectIndex: 0 },
  fullest: { selectIndex: 1 },
});
