/*
 * Adds the sale to CtrlActivity as `activityTreasureFullReduce`, the name its entry opens it by.
 */
import type { Screens } from '#app/controller/added-screens';
import { ActivityTreasureFullReduce } from './full-reduce';

const screens = { activityTreasureFullReduce: ActivityTreasureFullReduce };

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
