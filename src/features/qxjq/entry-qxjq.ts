/*
 * Opens the pass from its entry on the main interface, fetching the controller on demand, and
 * gives the entry its badge.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { openIfVisible } from '#app/game/main-ui/entries/while-open';

export default {
  qunXiongJueQi: {
    open: openIfVisible('qunXiongJueQi', () => DI.CtrlMgr.getCtrlQXJQ(({ mainLayer }) => mainLayer.load())),
    badges: ['RDQXJQ'],
  },
} satisfies Entries;
