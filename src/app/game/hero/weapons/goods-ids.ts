/*
 * Sets the id ranges of divine weapons and their fragments, and the tables that describe them.
 */
import type { GoodsIds } from '#app/ref/goods-ranges';

export default {
  HERO_WEAPON: { ids: [2_900_001, 2_999_998], tables: ['immortalsRef'] },
  WEAPON_DEBRIS: { ids: [3_000_001, 3_099_998], tables: ['itemRef_2', 'itemRef_30'] },
} satisfies GoodsIds;
