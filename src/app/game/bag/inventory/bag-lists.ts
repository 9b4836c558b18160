import { DI } from '#app/controller/di';
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import type { CmdItemVO } from '#app/generated/messages';
import { allGoods, kindOfGoods } from '#app/widgets/goods/goods-kinds';
import type { BagPageName } from '../main/bag-page-name';

/**
 * Return types of `bagList` for each `BAG_CLASSIFY_TYPE`. Each `goods.ts` with `lists` adds its types by declaration
 * merging.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface BagLists {}

/** Turns the `lists` of a `goods.ts` into entries of `BagLists`. */
export type ListsOf<Lists extends object> = {
  [Type in keyof Lists]: Lists[Type] extends () => infer List ? List : never;
};

/** Goods on a page of the bag, as a new array. `undefined` for an unknown page. */
export function bagList<Type extends keyof BagLists>(type: Type): BagLists[Type] | undefined {
  return allGoods('lists')[type]?.() as BagLists[Type] | undefined;
}

/** Items in the bag of these kinds, in the order in which the player got them. */
export function itemsOf(kinds: readonly BAG_ITEM_TYPE[]): CmdItemVO[] {
  return DI.CacheMgr.getTlCmdItemVO().filter(({ itemRefId, count }) => {
    const kind = count ? kindOfGoods(itemRefId) : undefined;
    return kind !== undefined && kinds.includes(kind);
  });
}

/** Items in the bag of all kinds that are shown on this page. */
export function itemsOnPage(page: BagPageName): CmdItemVO[] {
  const names = Object.entries(allGoods('kinds')).filter(([, kind]) => kind.page === page);
  return itemsOf(names.map(([name]) => BAG_ITEM_TYPE[name as keyof typeof BAG_ITEM_TYPE]));
}
