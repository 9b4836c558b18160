import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  douYinAddShortCut: {
    open: () => DI.CtrlMgr.getCtrlDouYinAddShortCut(shortcut => shortcut.openLayerMain()),
    badges: ['RDDouYinAddShortCut'],
    isShown: () => DI.ModelMgr.ModelAct.checkIsShowAddShortCut(),
  },
  /** It has a button of its own, on the left. */
  douYinDayReward: {
    open: () => DI.CtrlMgr.getCtrlDouYinAddShortCut(shortcut => shortcut.openDouyinScene()),
    isShown: () => false,
  },
} satisfies Entries;
