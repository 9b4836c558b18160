import type { Tables } from '#app/ref/ref-rows';

/** Stars that unlock the gear and skills of heroes. */
export default {
  tacticsConfigRef: [{ key: 'siteOpen', value: [6, 8, 12] }],
  immortalsConfigRef: [
    { key: 'unlockNormalMonsterStar', value: 7 },
    { key: 'unlockExclusiveMonsterStar', value: 9 },
    { key: 'unlockProfessionMonsterStar', value: 11 },
  ],
  gemstoneConfigRef: [
    { key: 'unlockMonsterStart', value: 7 },
    { key: 'unlockRoleLevel', value: 35 },
  ],
  decorationConfigRef: [{ key: 'unlockMonsterStart', value: 6 }],
  preciousBeadConfigRef: [
    { key: 'openMonsterStar', value: 9 },
    { key: 'openPlayerLevel', value: 56 },
  ],
  battleHorseConfigRef: [{ key: 'unlockMonsterStar', value: 6 }],
  monsterAwakeConfigRef: [{ key: 'unlockMonsterStar', value: 13 }],
  catillaConfigRef: [{ key: 'heroStarLimit', value: 10 }],
} satisfies Tables;
