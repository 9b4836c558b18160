import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleMode, BattleModes } from '#app/game/battle/battle-mode';
import { CmdRankType } from '#app/generated/enums';

/** Battles in a camp's tower. A request of their own ends them, and the result opens after its answer. */
const towerOf = (fightType: enumBattleType, rankType: CmdRankType): BattleMode => ({
  enemyTitle: stageName => stageName,
  setIsShown: ishowBattle => Object.assign(DI.ModelMgr.ModelTower, { ishowBattle }),
  isAuto: () => DI.ModelMgr.ModelTower.isAutoBattleNextCamp,
  showVictory: battle => {
    const { ModelTower } = DI.ModelMgr;
    const showResult = (): void => {
      ModelTower.CmdCampTowerInfoReqMsg(rankType);
      // The result needs the battle type to know the tower.
      DI.CtrlMgr.CtrlBattle.addTowerWinCamp(Object.assign(battle, { fightType }));
    };
    ModelTower.CmdCampTowerEndReqMsg(battle.refId ?? 0, true, showResult, battle.report.battleId);
  },
});

const { campTower_1, campTower_2, campTower_3, campTower_4, campTower_5, campTower_6 } = enumBattleType;

export default {
  [campTower_1]: towerOf(campTower_1, CmdRankType.campTowerWei),
  [campTower_2]: towerOf(campTower_2, CmdRankType.campTowerShu),
  [campTower_3]: towerOf(campTower_3, CmdRankType.campTowerWu),
  [campTower_4]: towerOf(campTower_4, CmdRankType.campTowerShen),
  [campTower_5]: towerOf(campTower_5, CmdRankType.campTowerMo),
  [campTower_6]: towerOf(campTower_6, CmdRankType.campTowerHun),
} satisfies BattleModes;
