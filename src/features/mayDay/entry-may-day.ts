import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  laodongguangrong2: { badges: ['RDMayDayAll'] },
} satisfies Entries;
