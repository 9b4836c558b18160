import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { CmdActivityTypeEnum } from '#app/generated/enums';

export default {
  luckStar: {
    isLit: () =>
      !!DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(CmdActivityTypeEnum.luckyStar)?.redPoint.length,
  },
} satisfies Entries;
