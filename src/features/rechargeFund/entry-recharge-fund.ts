import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  RECHARGE_FUND: { badges: ['RDRechargeFundTabAll'] },
} satisfies Entries;
