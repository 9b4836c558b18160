import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  CHAOZHI_LIBAO: {
    open: () => DI.CtrlMgr.getCtrlActivity(({ superGift4 }) => superGift4.load()),
    badges: ['RDRedGift4'],
    /** No button on the bar: tasks and goods lead here. */
    isShown: () => false,
  },
} satisfies Entries;
