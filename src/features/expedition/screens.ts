/*
 * Adds the two expedition results to the battle controller, at runtime through the export and for
 * the type checker through the merged interface.
 */
import type { Screens } from '#app/controller/added-screens';
import { BattleEpicFail } from './results/battle-epic-fail';
import { BattleEpicWin } from './results/battle-epic-win';

const screens = { battleEpicWin: BattleEpicWin, battleEpicFail: BattleEpicFail };

export default { CtrlBattle: screens };

declare module '#app/game/battle/ctrl-battle' {
  interface CtrlBattle extends Screens<typeof screens> {}
}
