import { Currency } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { heroes } from './hero';
import growth from './hero-growth';

const levelOf = (star: number): number =>
  growth.monsterStarRankLimitRef.find(({ monsterStarRefId }) => monsterStarRefId === star)!.levelMax;

export default {
  // Every hero with the stars that he joins with, at the highest level that they allow.
  collectRef: heroes.map(({ refId, initialStar }) => ({
    monsterRefId: refId,
    star: initialStar,
    level: levelOf(initialStar),
  })),

  // What the player gets for meeting a hero for the first time.
  monsterConfigRef: [{ key: 'monsterHasReward', value: [{ refId: Currency.diamonds, number: 20 }] }],
} satisfies Tables;
