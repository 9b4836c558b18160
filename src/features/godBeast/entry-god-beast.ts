import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  godbeast: { badges: ['RDActGodBeastAll'] },
} satisfies Entries;
