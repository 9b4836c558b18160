/*
 * Maps the function id `SHENSHOU` to a jump that clears the way with an event, then loads the main
 * screen through its controller.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

export default {
  [eCARD_FUNCTION_TYPE.SHENSHOU]: () => {
    // The beasts lie below other full screens.
    DI.DIEvent.dispatchEvent(DIEventType.OPEN_FIRST_LAYER);
    return DI.CtrlMgr.getCtrlPet(({ petMain }) => petMain.load());
  },
} satisfies JumpTargets;
