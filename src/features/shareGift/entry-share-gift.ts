/*
 * Adds the entry that opens the share gift, hidden unless the server's configuration turns on
 * `isShowShareGift`.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  shareGift: {
    open: () => DI.CtrlMgr.getCtrlShareGift(gift => gift.main.load()),
    badges: ['RDShareGiftAll'],
    isShown: () => !!DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig.isShowShareGift,
  },
} satisfies Entries;
