import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  SUMMON_HUNDRED: { badges: ['RDSummonHundred'] },
  SUMMON_CRAZY_THOUSAND: { badges: ['RDSummonCrazy'] },
} satisfies Entries;
