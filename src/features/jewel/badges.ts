import { type BadgeRules, fromServer } from '#app/game/red-dot/badge-rules';
import { CmdRedPointType } from '#app/generated/enums';

export default {
  RDJewelExplore: fromServer(CmdRedPointType.precious_explore),
} satisfies BadgeRules;
