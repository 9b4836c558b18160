import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';

export default {
  RDMergeCarnivalAll: anyOf(
    'RDMergeCarnivalExtract',
    'RDMergeCarnivalGift',
    'RDMergeCarnivalPlan',
    'RDMergeCarnivalRank',
    'RDMergeCarnivalShop',
    'RDMergeCarnivalSign',
  ),
} satisfies BadgeRules;
