/*
 * Adds the event's button to the main UI: it opens the festival screen, carries the combined red
 * dot and takes its end time from the model.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { moonFestival } from './table-names';

export default {
  midAutumn: {
    open: whileOpen(moonFestival, () => DI.CtrlMgr.getCtrlMidAutumn(festival => festival.openMain())),
    badges: ['RDMidAutumnAll'],
    end: () => DI.ModelMgr.ModelMidAutumn.endTime,
  },
} satisfies Entries;
