import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { CmdActivityTypeEnum } from '#app/generated/enums';

export default {
  yuanbaoManJian: {
    open: () =>
      DI.CtrlMgr.getCtrlActivity(({ activityTreasureFullReduce }) => activityTreasureFullReduce.load()),
    end: () => DI.ModelMgr.ModelAct.getActEndTime(CmdActivityTypeEnum.treasureFullReduce),
  },
} satisfies Entries;
