/*
 * Describes the bag page, quality and texts of pet goods by kind, for the shared goods widgets.
 */
import { DI } from '#app/controller/di';
import { BagPageName } from '#app/game/bag/main/bag-page-name';
import type { GoodsKinds } from '#app/widgets/goods/goods-kind';

/** Quality colour of beasts, which have none in their table. */
const quality = 5;

export const kinds: GoodsKinds = {
  PET_MAGIC: { facts: { more: () => ({ quality }) } },
  PET_MAGIC_DEBRIS: {
    page: BagPageName.Debris,
    isDebris: true,
    facts: { more: () => ({ actsOn: '作用于:神兽合成', quality }) },
    // Gives undefined if the goods have no row in their table.
    text: refId => DI.Ref.getGoodsRef(refId)?.tips,
    tips: '宝石碎片',
  },
  ITEM_PET_MAGIC: { page: BagPageName.Item },
};
