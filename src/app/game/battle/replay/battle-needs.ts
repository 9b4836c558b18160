import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';

/** What shows common blows, deaths and bullets. */
export const commonPackages = ['soldierAni_荷花', '通用火球', '通用技能', '普攻', '卡牌_死亡', '绝技'];
/** The battle itself, and the numbers that float from the first blow on. The city uses them, too: they stay when it ends. */
const lastingPackages = ['战斗', '公用_资源飘动动画'];
/** Those that are read while fighters act, and those about who they are and what acts from behind the armies. */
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
 * Loads what every battle needs, whoever fights. Where the player may soon begin one it is called at leisure: his battle
 * then opens at once.
 */
export async function loadBattleNeeds(): Promise<void> {
  await Promise.all([
    DI.Ref.preload(...tables),
    ...[...lastingPackages, ...commonPackages].map(name => FW.UIPackageMgr.loadByPkgNameAsync(name)),
  ]);
}
