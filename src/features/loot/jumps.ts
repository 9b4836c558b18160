/*
 * Jump for LOOT2 that opens the wheel screen on the advanced wheel instead of openLayer's default,
 * the lucky one.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';
import { TreasureCType } from './pools';

export default {
  [eCARD_FUNCTION_TYPE.LOOT2]: () =>
    DI.CtrlMgr.getCtrlLoot(loot => loot.openLayer(TreasureCType.AdvancedTreasure)),
} satisfies JumpTargets;
