/*
 * Describes beauties and their fragments as goods; an owned beauty counts as 1, others as 0.
 */
import { DI } from '#app/controller/di';
import { BagPageName } from '#app/game/bag/main/bag-page-name';
import type { GoodsKinds } from '#app/widgets/goods/goods-kind';

export const kinds: GoodsKinds = {
  BEAUTY: { isSilent: true, count: refId => Number(!!DI.CacheMgr.getCmdMaidVO(refId)) },
  BEAUTY_DEBRIS: { page: BagPageName.Debris, isDebris: true, tips: '宝石碎片' },
};
