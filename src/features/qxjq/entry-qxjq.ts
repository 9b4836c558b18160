import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  qunXiongJueQi: { badges: ['RDQXJQ'] },
} satisfies Entries;
