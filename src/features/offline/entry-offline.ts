/*
 * Opens the main window of the offline activities from the main screen.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  offline: { open: () => DI.CtrlMgr.getCtrlOffline(offline => offline.openMain()) },
} satisfies Entries;
