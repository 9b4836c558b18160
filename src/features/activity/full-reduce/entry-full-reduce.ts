/*
 * Opens the sale from its main-screen entry while the event runs, and tells when it ends. Both
 * look the event up by the same type.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { CmdActivityTypeEnum } from '#app/generated/enums';

const event = CmdActivityTypeEnum.treasureFullReduce;

export default {
  yuanbaoManJian: {
    open: whileOpen(event, () =>
      DI.CtrlMgr.getCtrlActivity(({ activityTreasureFullReduce }) => activityTreasureFullReduce.load()),
    ),
    end: () => DI.ModelMgr.ModelAct.getActEndTime(event),
  },
} satisfies Entries;
