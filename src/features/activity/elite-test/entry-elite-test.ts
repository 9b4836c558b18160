/*
 * Opens the `JINGYINGCESHI` entry by loading the `activityShanCe` screen through `CtrlActivity`.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  JINGYINGCESHI: {
    open: () => DI.CtrlMgr.getCtrlActivity(({ activityShanCe }) => activityShanCe.load()),
  },
} satisfies Entries;
