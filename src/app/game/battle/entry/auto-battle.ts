import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { campTowers } from '../battle-enum';

/** The features whose next battle can begin by itself after a victory. */
const switches: { readonly [type in enumBattleType]?: () => boolean } = {
  [enumBattleType.stage]: () => DI.ModelMgr.ModelStage.isAutoBattleNext,
  [enumBattleType.dg]: () => DI.ModelMgr.ModelStage.isAutoBattleNextDG,
  [enumBattleType.Grassland]: () => DI.ModelMgr.ModelStage.isAutoBattleNextGrassand,
  [enumBattleType.tower]: () => DI.ModelMgr.ModelTower.isAutoBattleNext,
  [enumBattleType.towerS]: () => DI.ModelMgr.ModelTowerS.isAutoBattleNext,
};

/** Whether the player has switched that on. */
export function isAutoBattle(type: enumBattleType): boolean {
  if (campTowers.includes(type)) return DI.ModelMgr.ModelTower.isAutoBattleNextCamp;
  return switches[type]?.() ?? false;
}
