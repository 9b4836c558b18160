/*
 * Adds the victory screens to CtrlBattle: the default export supplies the classes, and the module
 * declaration gives the controller the matching types.
 */
import type { Screens } from '#app/controller/added-screens';
import { BattleDgWin } from './battle-dg-win';
import { BattleGrasslandWin } from './battle-grassland-win';
import { BattleStageWin } from './battle-stage-win';

const screens = {
  battleStageWin: BattleStageWin,
  battleDgWin: BattleDgWin,
  battleGrasslandWin: BattleGrasslandWin,
};

export default { CtrlBattle: screens };

declare module '#app/game/battle/ctrl-battle' {
  interface CtrlBattle extends Screens<typeof screens> {}
}
