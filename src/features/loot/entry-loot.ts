import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  DUOBAO: { badges: ['RDLoot0', 'RDLoot1', 'RDLoot2'] },
} satisfies Entries;
