import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  mergeCarnival: { badges: ['RDMergeCarnivalAll'] },
} satisfies Entries;
