import { Currency } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { heroes } from './hero';
import growth from './hero-growth';

const levelOf = (star: number): number =>
  growth.monsterStarRankLimitRef.find(({ monsterStarRefId }) => monsterStarRefId === star)!.levelMax;

export default {
  // Shows each hero with the initial star, at the highest level for it.
  collectRef: heroes.map(({ refId, initialStar }) => ({
    monsterRefId: refId,
    star: initialStar,
    level: levelOf(initialStar),
  })),

  // Reward for each new kind of hero.
  monsterConfigRef: [{ key: 'monsterHasReward', value: [{ refId: Currency.diamonds, number: 20 }] }],
} satisfies Tables;
