/*
 * Adds the ladder's result screen to `CtrlBattle`: the default export supplies the class, the
 * merged interface its type.
 */
import type { Screens } from '#app/controller/added-screens';
import { BattleSkyEnd } from './results/battle-sky-end';

const screens = { battleSkyEnd: BattleSkyEnd };

export default { CtrlBattle: screens };

declare module '#app/game/battle/ctrl-battle' {
  interface CtrlBattle extends Screens<typeof screens> {}
}
