/*
 * Ties the badge of the pass to the server's rise_of_hero signal.
 */
import { type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDQXJQ: fromServer(CmdRedPointType.rise_of_hero),
} satisfies BadgeRules;
