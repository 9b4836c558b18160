/*
 * Maps function ids to the tower screens they open. Each jump passes a callback to `getCtrlTower`
 * and loads its screen from the controller it receives.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

const { SHILIANTA, SHI_LIAN_TA, zhenyingta, TONG_TIAN_ZHAN_LING, SHI_LIAN_WANG_ZHE } = eCARD_FUNCTION_TYPE;

export default {
  // Easily confused with the next key: `SHILIANTA` opens the climbing tower, `SHI_LIAN_TA` the
  // trial tower.
  [SHILIANTA]: () => DI.CtrlMgr.getCtrlTower(towers => towers.tower.load()),
  [SHI_LIAN_TA]: () => DI.CtrlMgr.getCtrlTower(towers => towers.towerS.load()),
  [zhenyingta]: () => DI.CtrlMgr.getCtrlTower(towers => towers.towerSelect.load()),
  [TONG_TIAN_ZHAN_LING]: () => DI.CtrlMgr.getCtrlTower(towers => towers.towerReward.load()),
  [SHI_LIAN_WANG_ZHE]: () => DI.CtrlMgr.getCtrlTower(towers => towers.towerRewardS.load()),
} satisfies JumpTargets;
