import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { campTowers } from '../battle-enum';

type Owner = 'ModelStage' | 'ModelTower' | 'ModelTowerS' | 'ModelGameCopyEndlessTrial';

const tower = ['ModelTower', 'ishowBattle'] as const;

/** Where features keep whether their battles are shown. */
const flags: { readonly [type in enumBattleType]?: readonly [model: Owner, flag: string] } = {
  [enumBattleType.towerS]: ['ModelTowerS', 'ishowBattle'],
  [enumBattleType.tower]: tower,
  [enumBattleType.dg]: ['ModelStage', 'ishowBattleG'],
  [enumBattleType.stage]: ['ModelStage', 'ishowBattle'],
  [enumBattleType.endlessTrail]: ['ModelGameCopyEndlessTrial', 'ishowBattle'],
  [enumBattleType.Grassland]: ['ModelStage', 'ishowBattleGrassland'],
};

/** Says whether the next battles of a kind are shown or run unseen. */
export function setIsShowBattle(type: enumBattleType, shown: boolean): void {
  const [model, flag] = flags[type] ?? (campTowers.includes(type) ? tower : []);
  if (model && flag) Object.assign(DI.ModelMgr[model], { [flag]: shown });
}
