import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  SIGN_IN_ACT: { badges: ['RDSignInAct'] },
} satisfies Entries;
