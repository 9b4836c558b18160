/*
 * Ties the `ACT_SUPER_GOD` entry to its screen and its badge, and takes its end from the `endTime`
 * passed in.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { openIfVisible } from '#app/game/main-ui/entries/while-open';

export default {
  ACT_SUPER_GOD: {
    open: openIfVisible('ACT_SUPER_GOD', () =>
      DI.CtrlMgr.getCtrlActivity(({ activitySuperGod }) => activitySuperGod.load()),
    ),
    badges: ['RDTaskActSuperGod'],
    end: ({ endTime }) => endTime,
  },
} satisfies Entries;
