/*
 * Ties the `sanBeiyuanbao` entry to the triple treasure event, so that it opens the event's screen
 * through `whileOpen`.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { CmdActivityTypeEnum } from '#app/generated/enums';

export default {
  sanBeiyuanbao: {
    open: whileOpen(CmdActivityTypeEnum.tripleTreasure, () =>
      DI.CtrlMgr.getCtrlActivity(({ activityTripleTreasure }) => activityTripleTreasure.load()),
    ),
  },
} satisfies Entries;
