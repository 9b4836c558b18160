/*
 * Loads the event screen from its main entry and names the badge shown there.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  SUMMON_CRAZY_THOUSAND: {
    open: () => DI.CtrlMgr.getCtrlSummon(({ summonCrazyThousand }) => summonCrazyThousand.load()),
    badges: ['RDSummonCrazy'],
  },
} satisfies Entries;
