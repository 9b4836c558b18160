/*
 * Maps property names of CtrlTip to the GM proxies; the interface below takes their types from
 * this map.
 */
import type { Screens } from '#app/controller/added-screens';
import { HeroInfoGM, ProxyTestPool } from './fact-lists';
import { ProxyGM } from './proxy-gm';

const screens = { gm: ProxyGM, testPool: ProxyTestPool, HeroInfoGM };

export default { CtrlTip: screens };

declare module '#app/game/tip/ctrl-tip' {
  interface CtrlTip extends Screens<typeof screens> {}
}
