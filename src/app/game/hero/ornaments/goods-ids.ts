/*
 * Assigns the ids 1,900,001 to 1,999,999 to ornaments, with their table and record type.
 */
import type { GoodsIds } from '#app/ref/goods-ranges';

export default {
  DECORATION: { ids: [1_900_001, 1_999_999], tables: ['decorationRef'], records: 'CmdDecorationVO' },
} satisfies GoodsIds;
