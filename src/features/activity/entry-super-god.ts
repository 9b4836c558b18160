/*
 * Loads the `activitySuperGod` screen and takes the end time from the argument of `end`, without
 * asking `ModelAct`.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  ACT_SUPER_GOD: {
    open: () => DI.CtrlMgr.getCtrlActivity(({ activitySuperGod }) => activitySuperGod.load()),
    badges: ['RDTaskActSuperGod'],
    end: ({ endTime }) => endTime,
  },
} satisfies Entries;
