import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  RED_GIFT: { badges: ['RDRedGift'] },
  /** Reached in other ways. */
  CHAOZHI_LIBAO: { badges: ['RDRedGift4'], isShown: () => false },
} satisfies Entries;
