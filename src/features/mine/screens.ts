/*
 * Offers the two result screens of mine attacks for `CtrlBattle` and adds their keys to its type.
 */
import type { Screens } from '#app/controller/added-screens';
import { BattleMineFail } from './results/battle-mine-fail';
import { BattleMIneWin } from './results/battle-mine-win';

const screens = { battleMineWin: BattleMIneWin, battleMineFail: BattleMineFail };

export default { CtrlBattle: screens };

declare module '#app/game/battle/ctrl-battle' {
  interface CtrlBattle extends Screens<typeof screens> {}
}
