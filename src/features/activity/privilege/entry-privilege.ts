/*
 * Opens the privilege screen from its `Privilege` entry, without asking for a particular card.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  Privilege: {
    open: () => DI.CtrlMgr.getCtrlActivity(activities => activities.showLayerActivityGloryPrivilege()),
  },
} satisfies Entries;
