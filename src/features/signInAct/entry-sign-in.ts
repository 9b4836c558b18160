/*
 * Main screen entry that loads the sign-in window when opened and carries its badge.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  SIGN_IN_ACT: {
    open: () => DI.CtrlMgr.getCtrlSignInAct(({ SignInAct }) => SignInAct.load()),
    badges: ['RDSignInAct'],
  },
} satisfies Entries;
