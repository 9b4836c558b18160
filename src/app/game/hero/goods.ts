/*
 * Describes heroes and two kinds of fragments to the goods widgets and the bag. Both kinds of
 * fragments spread the same base object, so a change there affects the page and display of both.
 * Details of a hero and of his fragments open through one function, while random fragments have
 * none.
 */
import { DI } from '#app/controller/di';
import { BAG_CLASSIFY_TYPE, BAG_ITEM_TYPE, BAG_ITEM_TYPE_CLICK } from '#app/enum/goods';
import type { ListsOf } from '#app/game/bag/inventory/bag-lists';
import { BagPageName } from '#app/game/bag/main/bag-page-name';
import type { GoodsKind, GoodsKinds } from '#app/widgets/goods/goods-kind';
import { LayerOrder } from '#framework/ui/layer-order';

const fragments: GoodsKind = {
  page: BagPageName.Debris,
  // The number is shown on the bar below.
  show: (widget, { refId }) => widget.updateByRefId(refId, 0),
};

export const kinds: GoodsKinds = {
  HERO: { isUnique: true, cell: 'hero', showDetails: openHeroPage },
  HERO_DEBRIS: { ...fragments, isDebris: true, cell: 'hero', tips: '武将碎片', showDetails: openHeroPage },
  HERO_DEBRIS_RANDOM: { ...fragments, tapKind: BAG_ITEM_TYPE_CLICK.HERO_RANDOM_DEBRIS, tips: '随机碎片' },
};

export const lists = {
  [BAG_CLASSIFY_TYPE.HERO_DEBRIS_RECYCLE]: () =>
    DI.ModelMgr.ModelBag.getTlCmdItemVoByTlType([
      BAG_ITEM_TYPE.HERO_DEBRIS,
      BAG_ITEM_TYPE.HERO_DEBRIS_RANDOM,
    ]),
};

declare module '#app/game/bag/inventory/bag-lists' {
  interface BagLists extends ListsOf<typeof lists> {}
}

/** Opens the codex page of the hero to whom the fragment belongs. */
function openHeroPage({ refId }: { refId: number }): void {
  // An id without a row opens nothing. Otherwise the page gets data built from the row, at level 1
  // and with the initial star or 1, not a hero whom the player owns.
  const hero = DI.ModelMgr.ModelBag.getRefByRefId(refId);
  if (!hero) return;
  const data = { monsterRefId: hero.refId, star: hero.initialStar ?? 1, level: 1 };
  DI.CtrlMgr.CtrlHero.bookInfo.loadAndSetLayer(LayerOrder.EjectLevel, { data, list: [] });
}
