/*
 * Declares the week card entry and its badges, both bound to the same event. The entry shows one
 * badge that covers the recharge table and the login task table.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { fromActivity } from '#app/game/red-dot/activity-badges';
import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';
import { CmdActivityTypeEnum } from '#app/generated/enums';

const event = CmdActivityTypeEnum.weekcard;

export default {
  WEEK_CARD: {
    open: whileOpen(event, () =>
      DI.CtrlMgr.getCtrlActivity(({ activityWeekCard }) => activityWeekCard.load()),
    ),
    badges: ['RDWeekCardAll'],
  },
} satisfies Entries;

/**
 * `RDWeekCardAll` is lit by either of the other two, so a new week card badge has to be added to
 * it to reach the entry.
 */
export const badges = {
  RDWeekCardAll: anyOf('RDWeekCardRecharge', 'RDWeekCardRechargeLogin'),
  RDWeekCardRecharge: fromActivity(event, 'weekcardRechargeRef'),
  RDWeekCardRechargeLogin: fromActivity(event, 'weekcardTaskRechargeLoginRef'),
} satisfies BadgeRules;
