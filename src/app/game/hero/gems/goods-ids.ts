/*
 * Declares the id range, reference table and records of gems.
 */
import type { GoodsIds } from '#app/ref/goods-ranges';

export default {
  GEM: { ids: [1_800_001, 1_899_999], tables: ['gemstoneRef'], records: 'CmdGemstoneVO' },
} satisfies GoodsIds;
