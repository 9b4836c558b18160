/*
 * Sets the id bounds of four kinds of goods, which do not overlap; two kinds also name their
 * tables.
 */
import type { GoodsIds } from '#app/ref/goods-ranges';

export default {
  PET: { ids: [400_001, 499_999] },
  MAGIC_CUBE: { ids: [500_001, 599_999] },
  PET_MAGIC: { ids: [1_100_001, 1_199_999], tables: ['magicCubeRef', 'magicCubeIllusionRef'] },
  PET_MAGIC_DEBRIS: {
    ids: [1_200_001, 1_299_999],
    tables: ['magicCubeRef', 'magicCubeIllusionRef'],
    wholeBelow: 100_000,
  },
} satisfies GoodsIds;
