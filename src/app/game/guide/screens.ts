/*
 * Adds the opening battle to `CtrlBattle` as `guideBattle`, both as value and as type.
 */
import type { Screens } from '#app/controller/added-screens';
import { GuideBattle } from './opening/guide-battle';

const screens = { guideBattle: GuideBattle };

export default { CtrlBattle: screens };

declare module '#app/game/battle/ctrl-battle' {
  interface CtrlBattle extends Screens<typeof screens> {}
}
