/*
 * Adds one screen to `CtrlActivity`, as a value and as a type.
 */
import type { Screens } from '#app/controller/added-screens';
import { ActivityShanCe } from './elite-test';

const screens = { activityShanCe: ActivityShanCe };

export default { CtrlActivity: screens };

/**
 * Declaration merging takes the keys from `screens`, so the type follows that object without a
 * second list.
 */
declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
