/*
 * Ties three silk road badges to red points from the server, and combines them in RDSilkAll for
 * the road as a whole.
 */
import { anyOf, type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDSilkAll: anyOf('RDRedSilkRecord', 'RDRedSilkWorship', 'RDRedSilkWalk'),
  RDRedSilkRecord: fromServer(CmdRedPointType.silk_record),
  RDRedSilkWorship: fromServer(CmdRedPointType.silk_worship),
  RDRedSilkWalk: fromServer(CmdRedPointType.silk_walk),
} satisfies BadgeRules;
