import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  Silk_Boss: { end: ({ endTime }) => endTime },
} satisfies Entries;
