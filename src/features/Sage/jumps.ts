import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE, Way } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

export default {
  [eCARD_FUNCTION_TYPE.JUYITING]: ({ id }) =>
    id === Way.sageExchange
      ? DI.CtrlMgr.getCtrlGameCopy(({ gameCopyExpeditionShop }) =>
          gameCopyExpeditionShop.load('sage_exchange'),
        )
      : DI.CtrlMgr.getCtrlSage(({ SageMain }) => SageMain.load()),
} satisfies JumpTargets;
