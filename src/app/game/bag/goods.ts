/*
 * Describes plain items, titles and boxes to the rest of the bag through exported tables of kinds,
 * effects, lists and pages. The lists and page contents are functions, so goods are read when a
 * page asks for them, not when the module loads. Boxes lie among the items but get a sub-page of
 * their own, with `isBox` deciding the side.
 */
import { DI } from '#app/controller/di';
import { BAG_CLASSIFY_TYPE, BAG_ITEM_TYPE_CLICK, ITEM_EFFECT_TYPE } from '#app/enum/goods';
import type { CmdItemVO } from '#app/generated/messages';
import type { GoodsKinds, ItemEffects } from '#app/widgets/goods/goods-kind';
import { allGoods } from '#app/widgets/goods/goods-kinds';
import { itemsOnPage, type ListsOf } from './inventory/bag-lists';
import { sortDebris, sortItem } from './main/bag-orders';
import type { BagPages } from './main/bag-page';
import { BagPageName } from './main/bag-page-name';
import { splitIntoStacks } from './main/piles';

export const kinds: GoodsKinds = {
  ITEM: { page: BagPageName.Item },
  TITLE: { page: BagPageName.Item, tapKind: BAG_ITEM_TYPE_CLICK.ITEM_TITLE },
};

export const effects: ItemEffects = {
  BOX: { tapKind: BAG_ITEM_TYPE_CLICK.ITEM_RANDOM, tips: '礼包随机道具' },
  SELE_OPTION: {
    tapKind: BAG_ITEM_TYPE_CLICK.ITEM_GIT_BAG_SELECTED,
    open: ({ refId, count }) => DI.CtrlMgr.CtrlBag.showPanelItemsGiftBag1({ refId, number: count }),
    // Opens the same panel as `open`, but with the number 0 instead of `count`.
    showDetails: ({ refId }) => DI.CtrlMgr.CtrlBag.showPanelItemsGiftBag1({ refId, number: 0 }),
  },
};

export const lists = {
  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_ITEM]: () => [
    ...Object.values(allGoods('kinds')).flatMap(kind => kind.amongItems?.() ?? []),
    ...itemsOnPage(BagPageName.Item),
  ],
  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_DEBRIS]: () => itemsOnPage(BagPageName.Debris),
};

/**
 * Gives `bagList` the exact return type for the two keys of `lists`.
 */
declare module './inventory/bag-lists' {
  interface BagLists extends ListsOf<typeof lists> {}
}

const fragments = () => DI.ModelMgr.ModelBag.getBagDataByBagType(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_DEBRIS);

export const pages: BagPages = {
  [BagPageName.Item]: {
    contents: () => items(item => !isBox(item)),
    newBadge: { name: 'RDBagItemNew' },
  },
  [BagPageName.Box]: { partOf: BagPageName.Item, contents: () => items(isBox) },
  // Has no goods of its own, only sub-pages.
  [BagPageName.BaoWu]: {},
  [BagPageName.Debris]: {
    contents: () => sortDebris(fragments()),
    buttons: '碎片',
    readyBadge: { name: 'RDBagItemDebrisPeice', fragments },
    newBadge: { name: 'RDBagItemDebrisNew', lists: () => [fragments()] },
  },
};

/**
 * `filter` makes a new array, so sorting cannot reorder the list that the model returned. Stacks
 * are split last, from items already in order.
 */
function items(isWanted: (item: CmdItemVO) => boolean): CmdItemVO[] {
  const all = DI.ModelMgr.ModelBag.getBagDataByBagType(BAG_CLASSIFY_TYPE.BAG_CLASSIFY_ITEM);
  return splitIntoStacks(sortItem(all.filter(isWanted)));
}

/** Whether the item is a pack with a chosen or random reward. */
function isBox({ itemRefId }: CmdItemVO): boolean {
  // An item without a row has no `effectType`, so it counts as no box and stays on the item page.
  const { effectType } = DI.ModelMgr.ModelBag.getRefByRefId(itemRefId) ?? {};
  return effectType === ITEM_EFFECT_TYPE.SELE_OPTION || effectType === ITEM_EFFECT_TYPE.BOX;
}
