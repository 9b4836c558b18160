/*
 * Ties the festival's main-UI entry to its activity type, its badge and the model's end time;
 * opening it loads `DuanWuMain`.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { boatFestival } from './table-names';

export default {
  DuanWu: {
    open: whileOpen(boatFestival, () => DI.CtrlMgr.getCtrlDuanWu(({ DuanWuMain }) => DuanWuMain.load())),
    badges: ['RDDuanWuAll'],
    end: () => DI.ModelMgr.ModelDuanWu.endTime,
  },
} satisfies Entries;
