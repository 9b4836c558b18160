/*
 * Describes the event's entry in the main UI: what a click opens while the festival runs, its
 * badge and its end time.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { labourFestival } from './table-names';

export default {
  laodongguangrong2: {
    open: whileOpen(labourFestival, () => DI.CtrlMgr.getCtrlMayDay(festival => festival.openMain())),
    badges: ['RDMayDayAll'],
    end: () => DI.ModelMgr.ModelMayDay.endTime,
  },
} satisfies Entries;
