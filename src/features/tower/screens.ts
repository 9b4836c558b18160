/*
 * Adds the two victory screens to CtrlBattle, not CtrlTower, and merges their types into its
 * interface.
 */
import type { Screens } from '#app/controller/added-screens';
import { BattleTowerWin } from './results/battle-tower-win';
import { BattleTowerWinCamp } from './results/battle-tower-win-camp';

const screens = {
  _battleTowerWin: BattleTowerWin,
  _battleTowerWinCamp: BattleTowerWinCamp,
};

export default { CtrlBattle: screens };

declare module '#app/game/battle/ctrl-battle' {
  interface CtrlBattle extends Screens<typeof screens> {}
}
