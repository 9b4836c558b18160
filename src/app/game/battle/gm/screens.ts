/*
 * Registers the GM panel as a screen of `CtrlTip`, for the program and its types.
 */
import type { Screens } from '#app/controller/added-screens';
import { BattleGM } from './battle-gm';

const screens = { battleGM: BattleGM };

export default { CtrlTip: screens };

declare module '#app/game/tip/ctrl-tip' {
  interface CtrlTip extends Screens<typeof screens> {}
}
