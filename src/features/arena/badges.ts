/*
 * Lets the server decide both arena badges, each through its own red point type.
 */
import { type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDArena: fromServer(CmdRedPointType.platform_fight),
  RDArena2: fromServer(CmdRedPointType.platform_rank),
} satisfies BadgeRules;
