/*
 * Describes the event's entry in the main UI: opening it loads the main window, and its end time
 * comes from the event's model.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { carnival } from './table-names';

export default {
  mergeCarnival: {
    open: whileOpen(carnival, () => DI.CtrlMgr.getCtrlMergeCarnival(({ main }) => main.load())),
    badges: ['RDMergeCarnivalAll'],
    end: () => DI.ModelMgr.ModelMergeCarnival.endTime,
  },
} satisfies Entries;
