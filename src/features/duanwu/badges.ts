import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';

export default {
  RDDuanWuAll: anyOf('RDDuanWuSignGift', 'RDDuanWuShipRun', 'RDDuanWuEatZongZi', 'RDDuanWuNongQing'),
  RDDuanWuNongQing: anyOf('RDDuanWuDailyLimit', 'RDDuanWuActiveLimit', 'RDDuanWuZongYi'),
} satisfies BadgeRules;
