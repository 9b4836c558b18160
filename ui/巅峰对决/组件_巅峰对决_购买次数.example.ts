import { screenExample } from '#design/example';
import { PeakDuelAddChallengeCount } from '#features/peakDuel/peak-duel-add-challenge-count';
import { takeOver } from './example-duel';

export default screenExample(PeakDuelAddChallengeCount, {
  prepare: takeOver,
  typical: { selectIndex: 0 },
  fullest: { selectIndex: 1 },
});
