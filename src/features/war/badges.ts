/*
 * Ties the badge `RDSky` to the server's red point for the ladder.
 */
import { type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDSky: fromServer(CmdRedPointType.ladder),
} satisfies BadgeRules;
