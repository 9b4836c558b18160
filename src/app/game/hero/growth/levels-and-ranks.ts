import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { levelLimitOf } from '#app/utils/attributes/fight-power-utils';
import { notReady, type Readiness, ready } from './readiness';

/** Below this level, heroes gain several levels at once. */
export const singleLevelsFrom = 60;
const levelsPerTap = 5;

/** Returns the number of levels for one tap, without regard to the limit. */
export function levelsForTap(level: number): number {
  return level < singleLevelsFrom ? levelsPerTap : 1;
}

export interface LevelBatch {
  levels: number;
  cost: Goods[];
}

/** Returns up to this number of levels with their total costs, limited by the hero's maximum. */
export function levelBatch(hero: CmdMonsterVO, wanted: number): LevelBatch {
  const most = Math.min(wanted, levelLimitOf(hero) - hero.level);
  const prices: Goods[][] = [];
  while (prices.length < most) {
    const row = DI.Ref.RefMgrmonsterExpRef.getRef('monsterLevel', hero.level + prices.length);
    if (!row) break;
    prices.push(row.cost);
  }
  const [first = []] = prices;
  const cost = first.map(({ refId }, at) => ({
    refId,
    number: prices.reduce((sum, price) => sum + price[at].number, 0),
  }));
  return { levels: prices.length, cost };
}

/** Returns how many levels one tap can raise. */
export function getHeroCanLvUp(hero: CmdMonsterVO): Readiness {
  const { levels, cost } = levelBatch(hero, levelsForTap(hero.level));
  if (!levels) return notReady('已经达到最大等级');
  return DI.ModelMgr.ModelBag.checkGoodsEnough(cost) ? ready(levels) : notReady('升级所需资源不足');
}

export function getHeroCanRankUp(hero: CmdMonsterVO): Readiness {
  const { monsterRefId, level, star, caste } = hero;
  const limits = DI.Ref.RefMgrmonsterStarRankLimitRef.getRef('monsterStarRefId', star);
  if (!limits || level >= limits.levelMax) return notReady('已经达到最大等级');
  if (caste >= limits.rankMax) return notReady('已经达到最大阶级');
  const rank = DI.Ref.RefMgrmonsterRankRef.getRef(['monsterRefId', 'rankRefId'], monsterRefId, caste);
  if (!rank?.cost.length || level < rank.maxLevel) return notReady();
  return DI.ModelMgr.ModelBag.checkGoodsEnough(rank.cost) ? ready() : notReady('升阶级所需资源不足');
}

/** Returns whether the hero can gain a level or a rank, as the same button does both. */
export function getHeroCanRankOrLvUp(hero: CmdMonsterVO): Readiness {
  const levelUp = getHeroCanLvUp(hero);
  const rankUp = levelUp.num ? levelUp : getHeroCanRankUp(hero);
  return rankUp.num ? rankUp : levelUp;
}
