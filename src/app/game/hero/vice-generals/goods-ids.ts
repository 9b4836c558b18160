/*
 * Sets the id ranges of vice generals and their fragments, which lie 100_000 apart: fragment
 * 2_100_001 minus 100_000 gives 2_000_001.
 */
import type { GoodsIds } from '#app/ref/goods-ranges';

export default {
  ASSISTANTMONSTER: {
    ids: [2_000_001, 2_099_999],
    tables: ['assistantMonsterRef'],
    records: 'CmdAssistantMonsterVO',
  },
  ASSISTANTMONSTER_DEBRIS: {
    ids: [2_100_001, 2_199_999],
    tables: ['assistantMonsterRef'],
    wholeBelow: 100_000,
  },
} satisfies GoodsIds;
