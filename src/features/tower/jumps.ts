import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

export default {
  [eCARD_FUNCTION_TYPE.TONG_TIAN_ZHAN_LING]: () =>
    DI.CtrlMgr.getCtrlTower(towers => towers.towerReward.load()),
  [eCARD_FUNCTION_TYPE.SHI_LIAN_WANG_ZHE]: () =>
    DI.CtrlMgr.getCtrlTower(towers => towers.towerRewardS.load()),
} satisfies JumpTargets;
