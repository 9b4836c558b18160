/*
 * Declares the id ranges of heroes and their fragments, both described by `monsterRef`.
 */
import type { GoodsIds } from '#app/ref/goods-ranges';

export default {
  HERO: { ids: [800_001, 899_999], tables: ['monsterRef'] },
  HERO_DEBRIS: { ids: [900_001, 999_999], tables: ['monsterRef'], wholeBelow: 100_000 },
} satisfies GoodsIds;
