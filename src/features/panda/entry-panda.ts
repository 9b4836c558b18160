import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  panda: { badges: ['RDPandaAll'] },
} satisfies Entries;
