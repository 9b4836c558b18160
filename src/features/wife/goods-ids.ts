/*
 * Reserves an id range for beauties and names their table.
 */
import type { GoodsIds } from '#app/ref/goods-ranges';

export default {
  BEAUTY: { ids: [1_600_001, 1_699_999], tables: ['maidRef'] },
} satisfies GoodsIds;
