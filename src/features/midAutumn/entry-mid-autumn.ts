import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  midAutumn: { badges: ['RDMidAutumnAll'] },
} satisfies Entries;
