/*
 * Puts one badge on `WEEK_CARD`, combined from a recharge and a login badge.
 */
import type { Entries } from '#app/game/main-ui/entries/entry';
import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';

export default {
  WEEK_CARD: { badges: ['RDWeekCardAll'] },
} satisfies Entries;

export const badges = {
  RDWeekCardAll: anyOf('RDWeekCardRecharge', 'RDWeekCardRechargeLogin'),
} satisfies BadgeRules;
