import { DI } from '#app/controller/di';
import type { OpenFunction } from '#app/game/system-task/jump-targets';
import type { CmdActivityTypeEnum } from '#app/generated/enums';

/** What opens an event: its tokens lead there, too, when it doesn't run. The player is told so. */
export const whileOpen =
  (type: CmdActivityTypeEnum, open: OpenFunction): OpenFunction =>
  jump => {
    if (DI.ModelMgr.ModelAct.isOpenAct(type)) return open(jump);
    DI.showTipFW('活动未开启');
    return false;
  };
