/*
 * Describes the event's entry, which opens the main screen through the controller and carries the
 * badge that combines the five pages.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { godBeastEvent } from './table-names';

export default {
  godbeast: {
    open: whileOpen(godBeastEvent, () => DI.CtrlMgr.getCtrlGodBeast(event => event.openMain())),
    badges: ['RDActGodBeastAll'],
    end: () => DI.ModelMgr.ModelGodBeast.endTime,
  },
} satisfies Entries;
