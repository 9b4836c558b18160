/*
 * Maps two function ids to pages of the task centre: `RICHANGRENWU` leads to page 1, the daily
 * tasks, and `Advanced_Target` to page 3, the training.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

export default {
  [eCARD_FUNCTION_TYPE.RICHANGRENWU]: () => DI.CtrlMgr.getCtrlTaskShow(tasks => tasks.openTaskShowMian(1)),
  [eCARD_FUNCTION_TYPE.Advanced_Target]: () => DI.CtrlMgr.getCtrlTaskShow(tasks => tasks.openTaskShowMian(3)),
} satisfies JumpTargets;
