/*
 * Ties the badge RDSignInAct to the server's signin red point.
 */
import { type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDSignInAct: fromServer(CmdRedPointType.signin),
} satisfies BadgeRules;
