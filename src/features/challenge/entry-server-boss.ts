/*
 * Main screen entry whose end is the endTime it receives.
 */
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  BossServer: { end: ({ endTime }) => endTime },
} satisfies Entries;
