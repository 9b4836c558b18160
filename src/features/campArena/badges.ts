/*
 * Lights the arena's red dots: sign-up, worship and guess follow server flags, and the common one
 * combines these three.
 */
import { anyOf, type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDCampArenaAll: anyOf('RDCampArenaSign', 'RDCampArenaWorship', 'RDCampArenaGuess'),
  RDCampArenaSign: fromServer(CmdRedPointType.sports_sign),
  RDCampArenaWorship: fromServer(CmdRedPointType.sports_worship),
  RDCampArenaGuess: fromServer(CmdRedPointType.sports_guess),
} satisfies BadgeRules;
