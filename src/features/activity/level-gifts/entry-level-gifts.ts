/*
 * Button entry that loads the red packet screen and names its badge, RDRedGift.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  RED_GIFT: {
    open: () => DI.CtrlMgr.getCtrlActivity(({ redGift }) => redGift.load()),
    badges: ['RDRedGift'],
  },
} satisfies Entries;
