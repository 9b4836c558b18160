/*
 * Plugs equipment, its debris and refining cores into the shared goods and bag systems. `kinds`
 * holds the behaviour of an item, such as counting, selling and opening, while `lists` supplies
 * the owned items that `pages` arranges under one parent page. Selling and the equipment page use
 * the same list of unworn pieces, so a worn piece is neither shown there nor sold.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { EquipInfoState } from '#app/enum/equip';
import { BAG_CLASSIFY_TYPE, BAG_ITEM_TYPE_CLICK } from '#app/enum/goods';
import type { ListsOf } from '#app/game/bag/inventory/bag-lists';
import type { BagEntry, BagGoods } from '#app/game/bag/main/bag-entry';
import type { BagPages } from '#app/game/bag/main/bag-page';
import { BagPageName } from '#app/game/bag/main/bag-page-name';
import { Utils } from '#app/utils/utils';
import type { GoodsKinds } from '#app/widgets/goods/goods-kind';
import type { Int64 } from '#framework/proto/int64';
import { Equip } from './equip';

export const kinds: GoodsKinds = {
  EQUIP: {
    tapKind: BAG_ITEM_TYPE_CLICK.EQUIP_NORMAL,
    isUnique: true,
    cell: 'equip',
    // Includes worn pieces, unlike the list that `sell` takes its pieces from.
    count: refId => DI.ModelMgr.ModelEquip.findEquipCount(refId),
    attributes(refId) {
      const row = DI.Ref.RefMgrequipmentRef.getRef('refId', refId);
      return row && Utils.getEquipPros(row).map(({ type, value }) => ({ type, incValue: value }));
    },
    sell(refId, count, goods) {
      // Pieces of a kind are interchangeable here, so the first ones in list order are taken. If
      // `count` is 5 but only 3 are unworn, 3 ids are sent.
      const pieces = unworn().filter(({ itemRefId }) => itemRefId === refId);
      const ids = pieces.slice(0, count).map(({ uniqueId }) => uniqueId);
      return DI.ModelMgr.ModelEquip.CmdEquipSaleReqMsg(ids, goods);
    },
    open({ goods, count }: BagEntry<BagGoods & { equipId: Int64 }>) {
      const equip = DI.ModelMgr.ModelEquip.getEquipVo(goods.equipId);
      if (equip) DI.CtrlMgr.CtrlEquip.EquipInfo.load({ equip, state: EquipInfoState.inBag, num: count });
    },
    showDetails: ({ refId }) =>
      DI.CtrlMgr.CtrlEquip.EquipInfo.load({
        equip: Equip.preview(refId),
        state: EquipInfoState.onlyShown,
      }),
  },
  EQUIP_DEBRIS: { isDebris: true, cell: 'equip' },
  REFINE_CORE: {
    isUnique: true,
    // Goods without a `uniqueId` are opened with id 0.
    open: ({ refId, goods: { uniqueId: id = 0 } }) =>
      DI.CtrlMgr.CtrlHero.openLayerEquipRefineItemInfo({ refId, number: 1, id }, true),
  },
};

export const lists = {
  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_EQUIP]: () => DI.ModelMgr.ModelEquip.equips.filter(({ owner }) => !owner),
  // `toSorted` returns a copy, so the array from the model keeps its own order.
  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_REFINE]: () =>
    DI.ModelMgr.ModelHero.getTlCmdEquipRefineCoreVO().toSorted((a, b) => b.level - a.level),
};

declare module '#app/game/bag/inventory/bag-lists' {
  interface BagLists extends ListsOf<typeof lists> {}
}

/**
 * `sell` can use this constant from further up because it runs only when called. `pages` reads it
 * while the module loads, so the constant must stay above `pages`.
 */
const unworn = lists[BAG_CLASSIFY_TYPE.BAG_CLASSIFY_EQUIP];

export const pages: BagPages = {
  [BagPageName.Equip]: {
    partOf: BagPageName.BaoWu,
    contents: unworn,
    hasStacks: true,
    changes: DIEventType.UPDATE_EQUIP,
    newBadge: { name: 'RDBagEquipNew', lists: () => [unworn()] },
  },
  [BagPageName.Refine]: {
    partOf: BagPageName.BaoWu,
    contents: lists[BAG_CLASSIFY_TYPE.BAG_CLASSIFY_REFINE],
  },
};
