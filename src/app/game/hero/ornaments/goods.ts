/*
 * Connects ornaments to the goods widgets and to the bag: how they are counted and opened, which
 * of them are listed, and what the buttons of their page do. The bag list, the page contents and
 * the badge share one filter, so an equipped ornament drops out of all three. Selling in bulk
 * takes two steps: a button opens the selection with a purpose, and the listener sells when a
 * selection with that purpose comes back.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { BAG_CLASSIFY_TYPE } from '#app/enum/goods';
import type { ListsOf } from '#app/game/bag/inventory/bag-lists';
import type { BagPages } from '#app/game/bag/main/bag-page';
import { BagPageName } from '#app/game/bag/main/bag-page-name';
import type { GoodsKinds } from '#app/widgets/goods/goods-kind';
import { sellOrnaments } from './sell-ornaments';

export const kinds: GoodsKinds = {
  DECORATION: {
    // Counts equipped pieces too, unlike the bag list below.
    count: refId => DI.CacheMgr.getTlCmdDecorationVO().filter(piece => piece.refId === refId).length,
    attributes: refId => DI.Ref.RefMgrdecorationRef.getRef('refId', refId)?.baseEffect,
    show: (widget, { refId }) => widget.updateByRefId(refId),
    open: ({ refId, goods }) => DI.CtrlMgr.CtrlBag.BagDecorationInfo.load({ refId, id: goods.uniqueId }),
    showDetails: ({ refId }) => DI.CtrlMgr.CtrlBag.BagDecorationInfo.load({ refId, hideBtn: true }),
  },
};

export const lists = {
  // A function rather than a stored array, so that each call filters the model's current list.
  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_DECORATION]: () =>
    DI.ModelMgr.ModelDecoration.Decorations.filter(({ hadPutOn }) => !hadPutOn),
};

declare module '#app/game/bag/inventory/bag-lists' {
  interface BagLists extends ListsOf<typeof lists> {}
}

const unworn = lists[BAG_CLASSIFY_TYPE.BAG_CLASSIFY_DECORATION];

/** Purpose of a selection that was started from the bag: selling. */
const choosesForSale = 0;

export const pages: BagPages = {
  [BagPageName.Decoration]: {
    partOf: BagPageName.BaoWu,
    contents: unworn,
    changes: DIEventType.DECORATION_LIST,
    buttons: '灵饰',
    actions: {
      btn_decoration_get: () => DI.ModelMgr.ModelTask.openFuncById(eCARD_FUNCTION_TYPE.longhun),
      btn_decoration_shop: () => DI.CtrlMgr.CtrlHero.HeroDecorationShop.load(),
      btn_decoration_sell_all: () =>
        DI.CtrlMgr.getCtrlCompose(compose => compose.openChooseDecoration(choosesForSale)),
    },
    listeners: {
      /** Sells ornaments by star and quality. Ignores selections for other purposes. */
      [DIEventType.DECORATION_SELECT_LIST](stars: number[], qualities: number[], purpose: number) {
        // Needs at least one star and one quality: stars [3] with qualities [] sell nothing.
        if (purpose === choosesForSale && stars.length && qualities.length) sellOrnaments(stars, qualities);
      },
    },
    newBadge: { name: 'RDBagDecorationNew', lists: () => [unworn()] },
  },
};
