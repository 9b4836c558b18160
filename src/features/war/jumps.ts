/*
 * Opens the hub of contests when something jumps to the war function.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

export default {
  [eCARD_FUNCTION_TYPE.war]: () => DI.CtrlMgr.getCtrlWar(({ warMain }) => warMain.load()),
} satisfies JumpTargets;
