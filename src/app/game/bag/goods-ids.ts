/*
 * Assigns `ITEM` goods their id bounds and their two tables.
 */
import type { GoodsIds } from '#app/ref/goods-ranges';

export default {
  ITEM: { ids: [200_001, 299_999], tables: ['itemRef_2', 'itemRef_30'] },
} satisfies GoodsIds;
