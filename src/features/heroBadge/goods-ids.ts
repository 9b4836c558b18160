/*
 * Assigns the ids 1700001 to 1799999 to badges, described by `badgeRef`.
 */
import type { GoodsIds } from '#app/ref/goods-ranges';

export default {
  HERO_BADGE: { ids: [1_700_001, 1_799_999], tables: ['badgeRef'] },
} satisfies GoodsIds;
