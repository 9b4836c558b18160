/*
 * Ties badges to red points from the server; both first charge badges share a type and differ by
 * the extra 1.
 */
import { type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDFirstCharge: fromServer(CmdRedPointType.firstCharge),
  RDFirstCharge2: fromServer(CmdRedPointType.firstCharge, 1),
  RDRedGift: fromServer(CmdRedPointType.level_gift),
  RDRedGift4: fromServer(CmdRedPointType.gift_cheap),
} satisfies BadgeRules;
