import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  douYinAddShortCut: {
    open: () => DI.CtrlMgr.getCtrlDouYinAddShortCut(shortcut => shortcut.openLayerMain()),
    badges: ['RDDouYinAddShortCut'],
    isShown: () => DI.ModelMgr.ModelAct.checkIsShowAddShortCut(),
  },
  /** Hidden here: the left side of the home view has a separate button for it. */
  douYinDayReward: {
    open: () => DI.CtrlMgr.getCtrlDouYinAddShortCut(shortcut => shortcut.openDouyinScene()),
    isShown: () => false,
  },
} satisfies Entries;
