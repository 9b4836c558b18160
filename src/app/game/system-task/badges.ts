/*
 * Defines the badge `RDSystemTaskAll` through `fromServer` with type `manual`.
 */
import { type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDSystemTaskAll: fromServer(CmdRedPointType.manual),
} satisfies BadgeRules;
