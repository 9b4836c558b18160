/*
 * Maps the hall's function type to the screen that opens: the exchange jump loads the expedition
 * shop `sage_exchange`, any other id the main screen.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE, JumpId } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

export default {
  [eCARD_FUNCTION_TYPE.JUYITING]: ({ id }) =>
    id === JumpId.sageExchange
      ? DI.CtrlMgr.getCtrlGameCopy(({ gameCopyExpeditionShop }) =>
          gameCopyExpeditionShop.load('sage_exchange'),
        )
      : DI.CtrlMgr.getCtrlSage(({ SageMain }) => SageMain.load()),
} satisfies JumpTargets;
