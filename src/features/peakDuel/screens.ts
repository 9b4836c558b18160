/*
 * Adds the result screens of both races to `CtrlBattle` under the keys below, and extends that
 * controller's type with the same keys.
 */
import type { Screens } from '#app/controller/added-screens';
import { PeakDuelPeakSettle } from './results/peak-duel-peak-settle';
import { PeakDuelSettleFail, PeakDuelSettleWin } from './results/peak-duel-settle';

const screens = {
  peakDuelWin: PeakDuelSettleWin,
  peakDuelFail: PeakDuelSettleFail,
  peakDuelPeak: PeakDuelPeakSettle,
};

export default { CtrlBattle: screens };

declare module '#app/game/battle/ctrl-battle' {
  interface CtrlBattle extends Screens<typeof screens> {}
}
