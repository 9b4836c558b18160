/*
 * Adds the daily instance screen to CtrlGameCopy, at runtime and in its type.
 */
import type { Screens } from '#app/controller/added-screens';
import { GameCopyDailyInstance } from './daily-instance';

const screens = { GameCopyDailyInstance };

export default { CtrlGameCopy: screens };

declare module '..' {
  interface CtrlGameCopy extends Screens<typeof screens> {}
}
