import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { E_BADGE_KEY } from '#app/enum/hero-badge';
import type { CmdMonsterVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { runeUnlocks } from './rune-unlocks';

/** Requirements to unlock something for a hero. All of them have to be met. */
export interface Unlock {
  star?: number;
  /** Level of the hero. */
  level?: number;
  playerLevel?: number;
  functionId?: eCARD_FUNCTION_TYPE;
}

/**
 * Requirements of the features that strengthen a hero.
 *
 * ```ts
 * if (!isUnlocked(hero, unlocks.gems())) DI.showTip(lockText(hero, unlocks.gems()));
 * ```
 */
export const unlocks = {
  smelting: () => ({
    star: DI.Ref.setting('equipmentCastingConfigRef', 'unlockMonsterStar'),
    functionId: eCARD_FUNCTION_TYPE.ZHUANG_BEI_RONG_LIAN,
  }),
  gems: () => ({
    star: DI.Ref.setting('gemstoneConfigRef', 'unlockMonsterStart'),
    playerLevel: DI.Ref.setting('gemstoneConfigRef', 'unlockRoleLevel'),
    functionId: eCARD_FUNCTION_TYPE.baoshixiangqian,
  }),
  ornaments: () => ({
    star: DI.Ref.setting('decorationConfigRef', 'unlockMonsterStart'),
    functionId: eCARD_FUNCTION_TYPE.lingshi,
  }),
  viceGeneral: () => ({
    star: DI.Ref.setting('assistantMonsterConfigRef', 'unlockMonsterStar'),
    functionId: eCARD_FUNCTION_TYPE.AssistantMonster,
  }),
  beads: () => ({
    star: DI.Ref.setting('preciousBeadConfigRef', 'openMonsterStar'),
    playerLevel: DI.Ref.setting('preciousBeadConfigRef', 'openPlayerLevel'),
  }),
  horse: () => ({
    star: DI.Ref.findSetting('battleHorseConfigRef', 'unlockMonsterStar'),
    functionId: eCARD_FUNCTION_TYPE.zhanma,
  }),
  starHall: () => ({ functionId: eCARD_FUNCTION_TYPE.SHENGXINGDATING }),
  awakening: () => ({ star: DI.Ref.setting('monsterAwakeConfigRef', 'unlockMonsterStar') }),
  badge: () => ({
    star: DI.ModelMgr.ModelHeroBadge.getConstRefByKey(E_BADGE_KEY.UNLOCK),
    functionId: eCARD_FUNCTION_TYPE.Hero_Badge,
  }),
  leftRune: () => runeUnlocks.left,
  rightRune: () => runeUnlocks.right,
} satisfies Record<string, () => Unlock>;

/** Returns the minimum stars for each slot for books of war. */
export function bookStars(): readonly number[] {
  return DI.Ref.findSetting('tacticsConfigRef', 'siteOpen') ?? [];
}

/** Returns the minimum stars for each slot for divine weapons. */
export function weaponStars(): readonly number[] {
  const keys = [
    'unlockNormalMonsterStar',
    'unlockExclusiveMonsterStar',
    'unlockProfessionMonsterStar',
  ] as const;
  return keys.map(key => DI.Ref.setting('immortalsConfigRef', key));
}

export function isUnlocked(hero: CmdMonsterVO, unlock: Unlock): boolean {
  return !lockText(hero, unlock);
}

/** Returns the first requirement that isn't met as text, or an empty text. */
export function lockText(hero: CmdMonsterVO, unlock: Unlock): string {
  const { star = 0, level = 0, playerLevel = 0, functionId } = unlock;
  const reachedLevel = DI.CacheMgr.getCmdPlayer()?.level ?? 0;
  if (hero.star < star) return StringUtil.format(FW.G_W('{0}星解锁'), star);
  if (hero.level < level) return StringUtil.format(FW.G_W('{0}级解锁'), level);
  if (reachedLevel < playerLevel) return StringUtil.format(FW.G_W('{0}级解锁'), playerLevel);
  return functionId ? FW.G_W(DI.ModelMgr.ModelTask.checkOpen(functionId, false, true, true)) : '';
}
