import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  ACT_SUPER_GOD: { badges: ['RDTaskActSuperGod'], end: ({ endTime }) => endTime },
} satisfies Entries;
