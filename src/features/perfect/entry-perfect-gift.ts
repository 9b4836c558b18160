/*
 * Ties the gift event to the main screen: an entry bound to the open event, which loads the gift
 * screen and ends at the model's `endTime`, and a red dot rule based on the event's recharge
 * table.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { fromEvent } from '#app/game/red-dot/activity-badges';
import type { BadgeRules } from '#app/game/red-dot/badge-rules';
import { ActPerfectGiftRef, giftEvent } from './table-names';

export default {
  perfectGift: {
    open: whileOpen(giftEvent, () => DI.CtrlMgr.getCtrlPerfect(({ perfectGift }) => perfectGift.load())),
    badges: ['RDActPerfectGift'],
    end: () => DI.ModelMgr.ModelPerfect.endTime,
  },
} satisfies Entries;

export const badges = {
  RDActPerfectGift: fromEvent(() => DI.ModelMgr.ModelPerfect.actVO, ActPerfectGiftRef.PerfectGiftRechargeRef),
} satisfies BadgeRules;
