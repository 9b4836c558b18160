import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  RECHARGE_PREFERENCE: { badges: ['RDRechargePreferenceTabAll'] },
} satisfies Entries;
