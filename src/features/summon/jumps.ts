/*
 * Sends two jump targets to the same pools screen, which is loaded once the controller is
 * available.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

const openPools = () => DI.CtrlMgr.getCtrlSummon(({ summon }) => summon.load());

export default {
  [eCARD_FUNCTION_TYPE.ZHAOMU]: openPools,
  [eCARD_FUNCTION_TYPE.GJ_ZHAOMU]: openPools,
} satisfies JumpTargets;
