/*
 * Ties the shop's badge to the server's red point `shop`.
 */
import { type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDMysticalShop: fromServer(CmdRedPointType.shop),
} satisfies BadgeRules;
