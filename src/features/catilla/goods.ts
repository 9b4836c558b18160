/*
 * Connects tallies to the bag: how they are counted, drawn and opened, and which page holds them.
 * Worn tallies stay in the model's full list, but counts, page and badge go through `unworn` and
 * leave them out.
 */
import { DI } from '#app/controller/di';
import { BAG_CLASSIFY_TYPE } from '#app/enum/goods';
import type { ListsOf } from '#app/game/bag/inventory/bag-lists';
import type { BagEntry } from '#app/game/bag/main/bag-entry';
import type { BagPages } from '#app/game/bag/main/bag-page';
import { BagPageName } from '#app/game/bag/main/bag-page-name';
import type { GoodsKinds } from '#app/widgets/goods/goods-kind';
import type { Catilla } from './catilla';

export const kinds: GoodsKinds = {
  CATILLA: {
    isUnique: true,
    isNameless: true,
    count: refId => unworn().filter(tally => tally.refId === refId).length,
    // These are the attributes of the kind itself, without any levels.
    attributes: refId => DI.Ref.RefMgrcatillaRef.getRef('refId', refId)?.baseEffect,
    // Shows the level in place of the amount. Without a level, an amount of 1 is hidden.
    amounts: ({ count = 0, level }) => ({ count: level ?? (count > 1 ? count : 0) }),
    show: (widget, { refId, goods }: BagEntry<Catilla>) =>
      widget.updateByRefId(refId, 0, 0, goods.data.intensify),
    open: ({ goods }: BagEntry<Catilla>) =>
      DI.CtrlMgr.getCtrlCatilla(tallies => tallies.showCatillaInfo({ uid: goods.data.id, showBtn: true })),
    // Only a kind is known here, so the popup opens without buttons.
    showDetails: ({ refId }) => DI.CtrlMgr.getCtrlCatilla(tallies => tallies.showCatillaInfo({ refId })),
  },
};

export const lists = {
  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_CATILLA]: () => DI.ModelMgr.ModelCatilla.catillaList,
};

declare module '#app/game/bag/inventory/bag-lists' {
  // Merges the type of `lists` into the bag's own interface, so the two can't diverge.
  interface BagLists extends ListsOf<typeof lists> {}
}

/**
 * `filter` returns a new array, so the page can sort it in place without reordering the model's
 * list.
 */
const unworn = (): Catilla[] => DI.ModelMgr.ModelCatilla.catillaList.filter(({ hadPutOn }) => !hadPutOn);

export const pages: BagPages = {
  [BagPageName.Catilla]: {
    partOf: BagPageName.BaoWu,
    contents: () => unworn().sort(DI.ModelMgr.ModelCatilla.catillaSortFun),
    newBadge: {
      name: 'RDBagCatilla',
      lists: () => [unworn()],
    },
  },
};
