import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  caishenlingqian: { badges: ['RDCaishenlingqian'] },
} satisfies Entries;
