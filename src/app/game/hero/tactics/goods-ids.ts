/*
 * Declares the id range, reference table and record type of TACTICS goods.
 */
import type { GoodsIds } from '#app/ref/goods-ranges';

export default {
  TACTICS: { ids: [1_300_001, 1_399_999], tables: ['tacticsRef'], records: 'CmdTacticsVO' },
} satisfies GoodsIds;
