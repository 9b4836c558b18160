import { DI } from '../../../controller/di';
import { enumBattleType } from '../../enum/battle-type';

type Owner = 'ModelStage' | 'ModelTower' | 'ModelTowerS' | 'ModelGameCopyEndlessTrial';

const campTower = ['ModelTower', 'ishowBattle'] as const;

/** Where features keep whether their battles are shown. */
const flags: { readonly [type in enumBattleType]?: readonly [model: Owner, flag: string] } = {
  [enumBattleType.towerS]: ['ModelTowerS', 'ishowBattle'],
  [enumBattleType.tower]: ['ModelTower', 'ishowBattle'],
  [enumBattleType.campTower_1]: campTower,
  [enumBattleType.campTower_2]: campTower,
  [enumBattleType.campTower_3]: campTower,
  [enumBattleType.campTower_4]: campTower,
  [enumBattleType.campTower_5]: campTower,
  [enumBattleType.campTower_6]: campTower,
  [enumBattleType.dg]: ['ModelStage', 'ishowBattleG'],
  [enumBattleType.stage]: ['ModelStage', 'ishowBattle'],
  [enumBattleType.endlessTrail]: ['ModelGameCopyEndlessTrial', 'ishowBattle'],
  [enumBattleType.Grassland]: ['ModelStage', 'ishowBattleGrassland'],
};

/** Says whether the next battles of a kind are shown or run unseen. */
export function setIsShowBattle(type: enumBattleType, shown: boolean): void {
  const [model, flag] = flags[type] ?? [];
  if (model && flag) Object.assign(DI.ModelMgr[model], { [flag]: shown });
}
