/*
 * Connects the summon event's button to its screen and shows the `RDSummonHundred` badge on it.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  SUMMON_HUNDRED: {
    open: () =>
      DI.CtrlMgr.getCtrlActivity(({ activitySummonHundredMain }) => activitySummonHundredMain.load()),
    badges: ['RDSummonHundred'],
  },
} satisfies Entries;
