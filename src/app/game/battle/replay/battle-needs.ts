import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';

/** What shows common blows, deaths and bullets. */
export const commonPackages = ['soldierAni_荷花', '通用火球', '通用技能', '普攻', '卡牌_死亡', '绝技'];
/** Numbers float from the first blow on. The city uses it, too: it stays when the battle ends. */
const numbersPackage = '公用_资源飘动动画';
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
    FW.UIPackageMgr.loadByPkgNameAsync('战斗'),
    // Drawn before the fighters, blows would keep the player waiting.
    ...[numbersPackage, ...commonPackages].map(name => FW.UIPackageMgr.loadNeeded(name)),
  ]);
}
