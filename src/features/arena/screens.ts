/*
 * Registers the result screens under `CtrlBattle` and merges their keys into its type, so that
 * callers reach them without casts.
 */
import type { Screens } from '#app/controller/added-screens';
import { BattleArenaEnd } from './results/battle-arena-end';
import { BattleSparringWin } from './results/battle-sparring-win';

const screens = {
  _battleArenaEnd: BattleArenaEnd,
  battleSparringWin: BattleSparringWin,
};

export default { CtrlBattle: screens };

declare module '#app/game/battle/ctrl-battle' {
  interface CtrlBattle extends Screens<typeof screens> {}
}
