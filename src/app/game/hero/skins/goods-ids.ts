/*
 * Maps a range of goods ids to skins, kept in `skinRef`.
 */
import type { GoodsIds } from '#app/ref/goods-ranges';

export default {
  HERO_SKIN: { ids: [2_700_001, 2_799_998], ownTable: 'skinRef' },
} satisfies GoodsIds;
