import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';
import { uncoverHome } from '#app/utils/opened-screens';

export default {
  /** Closes the campaign's screens before the home view shows the grassland. */
  [eCARD_FUNCTION_TYPE.caoyuantiaozhan]: () => {
    uncoverHome();
    DI.CtrlMgr.CtrlStage.unloadStageUI();
    DI.DIEvent.dispatchEvent(DIEventType.MAP_CHANGE_TO_GRASS);
  },
} satisfies JumpTargets;
