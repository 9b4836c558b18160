/*
 * Describes the festival's entry on the main screen, which opens the window through `whileOpen`
 * and carries the combined badge.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { pandaFestival } from './table-names';

export default {
  panda: {
    open: whileOpen(pandaFestival, () => DI.CtrlMgr.getCtrlPanda(festival => festival.openMain())),
    badges: ['RDPandaAll'],
    // A function, so the end time is read from the model when needed.
    end: () => DI.ModelMgr.ModelPanda.endTime,
  },
} satisfies Entries;
