/*
 * Ties the stratagems' id range, both ends included, to their table and records.
 */
import type { GoodsIds } from '#app/ref/goods-ranges';

export default {
  SKYBOOKPLOY: { ids: [2_200_000, 2_299_999], tables: ['skyBookPloyRef'], records: 'CmdSkyBookPloyVO' },
} satisfies GoodsIds;
