/*
 * Assigns the goods ids from 1000001 to runes, with their table and record type.
 */
import type { GoodsIds } from '#app/ref/goods-ranges';

export default {
  RUNE: { ids: [1_000_001, 1_099_999], tables: ['runeRef'], records: 'CmdRuneVO' },
} satisfies GoodsIds;
