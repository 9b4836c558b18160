/*
 * Ties the `yuanbaoManJian` entry to one event type, which guards the loading of its screen and
 * also selects the end time.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { whileOpen } from './while-open';

const event = CmdActivityTypeEnum.treasureFullReduce;

export default {
  yuanbaoManJian: {
    open: whileOpen(event, () =>
      DI.CtrlMgr.getCtrlActivity(({ activityTreasureFullReduce }) => activityTreasureFullReduce.load()),
    ),
    end: () => DI.ModelMgr.ModelAct.getActEndTime(event),
  },
} satisfies Entries;
