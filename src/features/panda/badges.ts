import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';

export default {
  RDPandaAll: anyOf('RDPandaCharge', 'RDPandaFlower', 'RDPandaLamp', 'RDPandaLogin', 'RDPandaLottery'),
} satisfies BadgeRules;
