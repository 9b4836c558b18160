/*
 * Registers how the event is opened, which badge it shows and when it ends; a missing parameter
 * becomes page 0, which leaves the choice of page to the main screen.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { soulEvent } from './table-names';

export default {
  soulRecruit: {
    open: whileOpen(soulEvent, ({ parameter }) =>
      DI.CtrlMgr.getCtrlSoulRecruit(({ main }) => main.load(Number(parameter ?? 0))),
    ),
    badges: ['RDSoulRecruitAll'],
    end: () => DI.ModelMgr.ModelSoulRecruit.endTime,
  },
} satisfies Entries;
