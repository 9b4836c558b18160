/*
 * Connects the starter gift's button to its screen and takes the end time from the display record.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  Enlighten: {
    open: () => DI.CtrlMgr.getCtrlActivity(activities => activities.openEnlightenGift()),
    end: ({ endTime }) => endTime,
  },
} satisfies Entries;
