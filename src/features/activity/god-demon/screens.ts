/*
 * Adds one screen to CtrlActivity as `shenMoWuShuang`, and types the new member.
 */
import type { Screens } from '#app/controller/added-screens';
import { ShenMoWuShuang } from './shen-mo-wu-shuang';

const screens = { shenMoWuShuang: ShenMoWuShuang };

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
