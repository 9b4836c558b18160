import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';

export default {
  RDMidAutumnAll: anyOf(
    'RDMidAutumnCharge',
    'RDMidAutumnFlower',
    'RDMidAutumnLamp',
    'RDMidAutumnLogin',
    'RDMidAutumnLottery',
  ),
} satisfies BadgeRules;
