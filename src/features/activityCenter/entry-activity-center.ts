/*
 * Opens the activity center from the main menu, on the tab given by a numeric parameter if there
 * is one.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  HUODONGZHONGXIN: {
    open: ({ parameter }) =>
      DI.CtrlMgr.getCtrlActivityCenter(center =>
        center.showLayerActivityCenterMain(typeof parameter === 'number' ? parameter : undefined),
      ),
    badges: ['RDActivityCenterAll'],
  },
} satisfies Entries;
