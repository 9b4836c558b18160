/*
 * Declares the id bounds, table and record type of beads as goods.
 */
import type { GoodsIds } from '#app/ref/goods-ranges';

export default {
  JEWEL: { ids: [2_300_001, 2_399_998], tables: ['preciousBeadRef'], records: 'CmdPreciousBeadVO' },
} satisfies GoodsIds;
