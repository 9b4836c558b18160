import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';

/** UI packages of basic attacks, deaths and projectiles. */
export const commonPackages = ['soldierAni_荷花', '通用火球', '通用技能', '普攻', '卡牌_死亡', '绝技'];
/** Package of floating numbers. The main city uses it, too, so it must stay loaded after the battle. */
const numbersPackage = '公用_资源飘动动画';
/** Tables that are read during a battle. */
const tables = [
  'attributeRef',
  'fightRoundRef',
  'magicCubeIllusionRef',
  'magicCubeRef',
  'maidRef',
  'maidSkillRef',
  'monsterRef',
  'ornamentRef',
  'skillBuffRef',
  'skillEffectRef',
  'skillEffResRef',
  'skyBookConfigRef',
  'skyBookPloyRef',
  'tacticalRef',
  'tacticalRestrainRef',
] as const;

/**
 * Loads the tables and packages of every battle. Call it ahead where the player may soon start one, so that it opens at
 * once.
 */
export async function loadBattleNeeds(): Promise<void> {
  await Promise.all([
    DI.Ref.preload(...tables),
    FW.UIPackageMgr.loadByPkgNameAsync('战斗'),
    // Loads the data only. Drawing these packages before the fighters would delay the battle.
    ...[numbersPackage, ...commonPackages].map(name => FW.UIPackageMgr.loadNeeded(name)),
  ]);
}
