/*
 * Opens the `activityTripleTreasure` screen for `sanBeiyuanbao`, with `whileOpen` tying the loader
 * to the event type.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { whileOpen } from './while-open';

export default {
  sanBeiyuanbao: {
    open: whileOpen(CmdActivityTypeEnum.tripleTreasure, () =>
      DI.CtrlMgr.getCtrlActivity(({ activityTripleTreasure }) => activityTripleTreasure.load()),
    ),
  },
} satisfies Entries;
