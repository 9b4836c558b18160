/*
 * Offers the result screen of these battles to CtrlBattle, and extends its type to match.
 */
import type { Screens } from '#app/controller/added-screens';
import { BattleQiQinQiZongWin } from './seven-captures-end';

const screens = { battleQQQZWin: BattleQiQinQiZongWin };

export default { CtrlBattle: screens };

declare module '#app/game/battle/ctrl-battle' {
  interface CtrlBattle extends Screens<typeof screens> {}
}
