import { DI } from '../../../controller/di';
import { enumBattleType } from '../../enum/battle-type';

const campTower = (): boolean => DI.ModelMgr.ModelTower.isAutoBattleNextCamp;

/** The features whose next battle can begin by itself after a victory. */
const switches: { readonly [type in enumBattleType]?: () => boolean } = {
  [enumBattleType.stage]: () => DI.ModelMgr.ModelStage.isAutoBattleNext,
  [enumBattleType.dg]: () => DI.ModelMgr.ModelStage.isAutoBattleNextDG,
  [enumBattleType.Grassland]: () => DI.ModelMgr.ModelStage.isAutoBattleNextGrassand,
  [enumBattleType.tower]: () => DI.ModelMgr.ModelTower.isAutoBattleNext,
  [enumBattleType.towerS]: () => DI.ModelMgr.ModelTowerS.isAutoBattleNext,
  [enumBattleType.campTower_1]: campTower,
  [enumBattleType.campTower_2]: campTower,
  [enumBattleType.campTower_3]: campTower,
  [enumBattleType.campTower_4]: campTower,
  [enumBattleType.campTower_5]: campTower,
  [enumBattleType.campTower_6]: campTower,
};

/** Whether the player has switched that on. */
export function isAutoBattle(type: enumBattleType): boolean {
  return switches[type]?.() ?? false;
}
