import type { Entries } from '#app/game/main-ui/entries/entry';
import { sumOfAllOf } from '#app/game/red-dot/activity-badges';
import type { BadgeRules } from '#app/game/red-dot/badge-rules';
import { CmdActivityTypeEnum } from '#app/generated/enums';

export default {
  caishenlingqian: { badges: ['RDCaishenlingqian'] },
} satisfies Entries;

export const badges = {
  RDCaishenlingqian: sumOfAllOf(CmdActivityTypeEnum.wealthGod),
} satisfies BadgeRules;
