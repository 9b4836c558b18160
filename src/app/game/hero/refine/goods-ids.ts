/*
 * Maps a range of goods ids to `REFINE_CORE` and its table.
 */
import type { GoodsIds } from '#app/ref/goods-ranges';

export default {
  REFINE_CORE: { ids: [3_100_101, 3_100_415], tables: ['equipRefineCoreItemRef'] },
} satisfies GoodsIds;
