import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  DuanWu: { badges: ['RDDuanWuAll'] },
} satisfies Entries;
