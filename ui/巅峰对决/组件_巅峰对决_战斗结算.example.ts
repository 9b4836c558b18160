import { screenExample } from '#design/example';
import { PeakDuelSettleWin } from '#features/peakDuel/results/peak-duel-settle';
import { duels, prepareDuel } from './example-duel';

const battles = duels.map(({ report }) => ({ report: report! }));

export default screenExample(PeakDuelSettleWin, {
  prepare: prepareDuel,
  typical: battles[1],
  // Third battle of a promotion, if it took three.
  fullest: battles[9],
});
