import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  perfectGift: { badges: ['RDActPerfectGift'] },
} satisfies Entries;
