/*
 * Ties the two VIP badges to the server's red points, one type for each.
 */
import { type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDVip: fromServer(CmdRedPointType.vip),
  RDExtraVIPReward: fromServer(CmdRedPointType.playerDailyRewardInfo),
} satisfies BadgeRules;
