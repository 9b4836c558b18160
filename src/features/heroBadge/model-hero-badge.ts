import { modelOf } from '#app/base/model-of';
import { DI } from '#app/controller/di';
import type { E_BADGE_KEY } from '#app/enum/hero-badge';
import { isUnlocked, unlocks } from '#app/game/hero/gear/unlocks';
import type { CmdBadgeVO, CmdMonsterVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { BadgeRequests } from './badge-requests';
import { badgeNumbers } from './badge-rules';

/** Next upgrade of a badge: a level, or a rank if the badge has the highest level of its rank. */
export interface BadgeStep extends Pick<CmdBadgeVO, 'badgeRefId' | 'rank' | 'level'> {
  isRank: boolean;
  cost: readonly Goods[];
}

/**
 * Client state and requests of the player's badges. The player has at most one of each kind, and a hero wears at most
 * one.
 *
 * ```ts
 * const { ModelHeroBadge } = DI.ModelMgr;
 * if (hero.badge ? ModelHeroBadge.checkBadgeRedPoint(hero.badge) : ModelHeroBadge.isBadgeApparel(hero)) …
 * ```
 */
export class ModelHeroBadge extends modelOf({ requests: BadgeRequests }) {
  declare static readonly instance: ModelHeroBadge;

  override readonly tables = ['badgeRef', 'badgeIconRef', 'badgeGrowUpRef'] as const;

  getHeroBadgeAll(): CmdBadgeVO[] {
    return DI.CacheMgr.getTlCmdBadgeVO();
  }

  /** Returns 1 if the player has the badge, or else 0. */
  isHaveThisBadge(badgeRefId: number): number {
    return Number(!!DI.CacheMgr.getCmdBadgeVO(badgeRefId));
  }

  /** Whether a hero without a badge could wear one that is free. */
  isBadgeApparel(hero: CmdMonsterVO): boolean {
    if (hero.badge || !isUnlocked(hero, unlocks.badge())) return false;
    return this.getHeroBadgeAll().some(({ monsterUniqueId }) => !monsterUniqueId);
  }

  /** Whether a badge can be upgraded now. */
  checkBadgeRedPoint(badge: CmdBadgeVO | null | undefined): boolean {
    const step = badge && this.nextStep(badge);
    return !!step && DI.ModelMgr.ModelBag.checkGoodsEnough([...step.cost]);
  }

  /** Whether the hero is in the player's team. Only those heroes show a red dot. */
  isHeroBattle(hero: CmdMonsterVO): boolean {
    return DI.ModelMgr.ModelHero.checkIsOnBattle(hero, true);
  }

  getConstRefByKey(key: E_BADGE_KEY): number {
    return badgeNumbers[key];
  }

  /** Returns the next upgrade, or `undefined` if the badge is at its maximum. */
  nextStep({
    badgeRefId,
    rank,
    level,
  }: Pick<CmdBadgeVO, 'badgeRefId' | 'rank' | 'level'>): BadgeStep | undefined {
    const { RefMgrbadgeIconRef, RefMgrbadgeGrowUpRef } = DI.Ref;
    const { maxLevel = 0 } = RefMgrbadgeIconRef.getRef(['refId', 'rank'], badgeRefId, rank) ?? {};
    const isRank = level >= maxLevel;
    const next = isRank
      ? RefMgrbadgeIconRef.getRef(['refId', 'rank'], badgeRefId, rank + 1)
      : RefMgrbadgeGrowUpRef.getRef(['refId', 'level'], badgeRefId, level + 1);
    return (
      next && {
        badgeRefId,
        rank,
        level,
        ...(isRank ? { rank: rank + 1 } : { level: level + 1 }),
        isRank,
        cost: next.cost,
      }
    );
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelHeroBadge: ModelHeroBadge;
  }
}
