/*
 * Connects two buttons to their screens, the rewards for the day's payments and the daily packs,
 * and gives each a badge. The names in an entry's `badges` are keys of the exported rules, which
 * take their state from the server.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  dailyRecharge: {
    open: () => DI.CtrlMgr.getCtrlDailyRecharge(({ dailyRecharge }) => dailyRecharge.load()),
    badges: ['RDDailyRecharge'],
  },
  ACT_DayFirstCharge: {
    open: () => DI.CtrlMgr.getCtrlActivity(({ activityDayFirstCharge }) => activityDayFirstCharge.load()),
    badges: ['RDActDayFirstCharge'],
  },
} satisfies Entries;

export const badges = {
  RDActDayFirstCharge: fromServer(CmdRedPointType.recharge_daily_first),
  RDDailyRecharge: fromServer(CmdRedPointType.day_accu_recharge),
} satisfies BadgeRules;
