import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  douYinAddShortCut: {
    badges: ['RDDouYinAddShortCut'],
    isShown: () => DI.ModelMgr.ModelAct.checkIsShowAddShortCut(),
  },
  /** Reached in other ways. */
  douYinDayReward: { isShown: () => false },
} satisfies Entries;
