import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';

export default {
  RDMayDayAll: anyOf('RDMayDayLogin', 'RDMayDayLuck', 'RDMayDayLabor', 'RDMayDayGift', 'RDMayDayGlory'),
} satisfies BadgeRules;
