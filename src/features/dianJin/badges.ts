/*
 * Ties the badge `RDPurchaseGold` to the server's red point type `purchase_gold`.
 */
import { type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDPurchaseGold: fromServer(CmdRedPointType.purchase_gold),
} satisfies BadgeRules;
