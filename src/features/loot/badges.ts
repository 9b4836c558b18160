/*
 * Lights each of the three loot badges from its own red point of the server.
 */
import { type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDLoot0: fromServer(CmdRedPointType.treasure_lucky),
  RDLoot1: fromServer(CmdRedPointType.treasure_advanced),
  RDLoot2: fromServer(CmdRedPointType.treasure_super),
} satisfies BadgeRules;
