/*
 * Adds the event's screen to CtrlActivity as `shenMoWuShuang`, with its type.
 */
import type { Screens } from '#app/controller/added-screens';
import { ShenMoWuShuang } from './gods-and-demons';

const screens = { shenMoWuShuang: ShenMoWuShuang };

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
