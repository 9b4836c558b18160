/*
 * Ties a range of goods ids to the table and records of tallies.
 */
import type { GoodsIds } from '#app/ref/goods-ranges';

export default {
  CATILLA: { ids: [2_400_001, 2_499_999], tables: ['catillaRef'], records: 'CmdCatillaVO' },
} satisfies GoodsIds;
