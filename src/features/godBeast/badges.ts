import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';

export default {
  RDActGodBeastAll: anyOf(
    'RDActGodBeastZhenLin',
    'RDActGodBeastZhenFa',
    'RDActGodBeastTanBao',
    'RDActGodBeastTanSuo',
    'RDActGodBeastBaoZang',
  ),
} satisfies BadgeRules;
