/*
 * Opens the event screen from its main menu entry, which ends at the given endTime.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  WUSHENJIANGLIN: {
    open: () => DI.CtrlMgr.getCtrlActivity(({ activityWushen }) => activityWushen.load()),
    end: ({ endTime }) => endTime,
    badges: ['RDWushen'],
  },
} satisfies Entries;
