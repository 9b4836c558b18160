/*
 * Ties the badge RDPeakDuel to the server's peakDuel red point.
 */
import { type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDPeakDuel: fromServer(CmdRedPointType.peakDuel),
} satisfies BadgeRules;
