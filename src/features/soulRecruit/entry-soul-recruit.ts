import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  soulRecruit: { badges: ['RDSoulRecruitAll'] },
} satisfies Entries;
