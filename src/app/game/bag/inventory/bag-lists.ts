import { DI } from '#app/controller/di';
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import type { CmdItemVO } from '#app/generated/messages';
import { allGoods, kindOfGoods } from '#app/widgets/goods/goods-kinds';
import type { BagPageName } from '../main/bag-page-name';

/** What the model gives for each `BAG_CLASSIFY_TYPE`. The files `goods.ts` that hold the lists add their types. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface BagLists {}

/** The types of the lists in a file `goods.ts`. */
export type ListsOf<Lists extends object> = {
  [Type in keyof Lists]: Lists[Type] extends () => infer List ? List : never;
};

/** What lies on a page of the bag, in lists of their own; nothing for a page that there is not. */
export function bagList<Type extends keyof BagLists>(type: Type): BagLists[Type] | undefined {
  return allGoods('lists')[type]?.() as BagLists[Type] | undefined;
}

/** What lies in the bag of some kinds, in the order in which it came. */
export function itemsOf(kinds: readonly BAG_ITEM_TYPE[]): CmdItemVO[] {
  return DI.CacheMgr.getTlCmdItemVO().filter(({ itemRefId, count }) => {
    const kind = count ? kindOfGoods(itemRefId) : undefined;
    return kind !== undefined && kinds.includes(kind);
  });
}

/** The same of all kinds that name this page. */
export function itemsOnPage(page: BagPageName): CmdItemVO[] {
  const names = Object.entries(allGoods('kinds')).filter(([, kind]) => kind.page === page);
  return itemsOf(names.map(([name]) => BAG_ITEM_TYPE[name as keyof typeof BAG_ITEM_TYPE]));
}
