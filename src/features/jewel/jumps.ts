/*
 * Maps two card functions to what they open: baozhu runs openFirstGuard, and sixiangbaozhu opens
 * the explore layer of the jewel controller.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';
import { openFirstGuard } from './guard/open-first-guard';

export default {
  [eCARD_FUNCTION_TYPE.baozhu]: openFirstGuard,
  [eCARD_FUNCTION_TYPE.sixiangbaozhu]: () => DI.CtrlMgr.getCtrlJewel(jewel => jewel.openLayerJewelExplore()),
} satisfies JumpTargets;
