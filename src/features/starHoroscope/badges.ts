/*
 * Takes the `RDStarsApply` badge from the server's `stars_apply` red point.
 */
import { type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDStarsApply: fromServer(CmdRedPointType.stars_apply),
} satisfies BadgeRules;
