/*
 * Defines two entries that each load a screen of `CtrlActivity` and carry one badge. The second is
 * hidden but can still be opened.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  RED_GIFT: {
    open: () => DI.CtrlMgr.getCtrlActivity(activities => activities.redGift.load()),
    badges: ['RDRedGift'],
  },
  CHAOZHI_LIBAO: {
    open: () => DI.CtrlMgr.getCtrlActivity(activities => activities.superGift4.load()),
    badges: ['RDRedGift4'],
    /** Tasks and goods lead there. */
    isShown: () => false,
  },
} satisfies Entries;
