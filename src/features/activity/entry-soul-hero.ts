/*
 * Marks the `soulHero` entry with a single badge.
 */
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  soulHero: { badges: ['RDACTSoulHero'] },
} satisfies Entries;
