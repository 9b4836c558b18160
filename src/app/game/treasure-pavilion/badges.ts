/*
 * Lights the `RDDragonSoul` badge from the server's `dragon_soul` red point.
 */
import { type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDDragonSoul: fromServer(CmdRedPointType.dragon_soul),
} satisfies BadgeRules;
