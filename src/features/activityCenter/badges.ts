/*
 * Takes four badges from the server and lights RDActivityCenterAll, the badge of the menu entry,
 * when one of them is lit; a new tab badge must be added to that list too.
 */
import { anyOf, type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDActivityCenterAll: anyOf(
    'RDACAccumulativeDay',
    'RDACRechargeSeckill',
    'RDACRechargeWeekly',
    'RDACRechargeMonthly',
  ),
  RDACAccumulativeDay: fromServer(CmdRedPointType.ac_accumulative_day),
  RDACRechargeSeckill: fromServer(CmdRedPointType.ac_recharge_seckill),
  RDACRechargeWeekly: fromServer(CmdRedPointType.ac_recharge_weekly),
  RDACRechargeMonthly: fromServer(CmdRedPointType.ac_recharge_monthly),
} satisfies BadgeRules;
