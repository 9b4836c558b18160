/*
 * Assigns each kind of goods its range of ids and the tables behind it.
 */
import type { GoodsIds } from '#app/ref/goods-ranges';

export default {
  PLAYER_RES: { ids: [100_001, 199_999], tables: ['playerResRef'] },
  NEW_RES: { ids: [1_500_001, 1_599_999], tables: ['sundriesRef'] },
  ORNAMENT: { ids: [300_001, 399_999], ownTable: 'ornamentRef' },
} satisfies GoodsIds;
