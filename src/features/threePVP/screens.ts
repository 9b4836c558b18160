/*
 * Adds both result screens to CtrlBattle, and the declaration below gives its type the same names.
 */
import type { Screens } from '#app/controller/added-screens';
import { Porxy3v3BattleFail, Porxy3v3BattleWin } from './results/battle-end';

const screens = { porxy3v3BattleWin: Porxy3v3BattleWin, porxy3v3BattleFail: Porxy3v3BattleFail };

export default { CtrlBattle: screens };

declare module '#app/game/battle/ctrl-battle' {
  interface CtrlBattle extends Screens<typeof screens> {}
}
