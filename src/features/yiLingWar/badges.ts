/*
 * Ties the Yiling badge to the server's red point of type yi_ling.
 */
import { type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDYiLingWar: fromServer(CmdRedPointType.yi_ling),
} satisfies BadgeRules;
