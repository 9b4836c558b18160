/*
 * Describes gems and their fragments to the bag: how they are counted, opened and listed, and what
 * the gem page contains. The page, its badges and the classified list all draw on the same two
 * getters, `fragments` and `unset`. These ask the models at each call, so nothing here holds a
 * copy that could become stale.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { BAG_CLASSIFY_TYPE, BAG_ITEM_TYPE } from '#app/enum/goods';
import type { ListsOf } from '#app/game/bag/inventory/bag-lists';
import type { BagEntry, BagGoods } from '#app/game/bag/main/bag-entry';
import { sortDebris } from '#app/game/bag/main/bag-orders';
import type { BagPages } from '#app/game/bag/main/bag-page';
import { BagPageName } from '#app/game/bag/main/bag-page-name';
import { openWorkshop, WorkshopPage } from '#app/game/bag/open-workshop';
import type { GoodsKinds } from '#app/widgets/goods/goods-kind';
import type { OwnedGem } from './bag-gem-info';

export const kinds: GoodsKinds = {
  GEM: {
    idNames: { uniqueId: 'gemUniqueId' },
    // Each gem has a record of its own, so the count is the number of records with this id. Worn
    // gems are included, unlike in the lists below.
    count: refId =>
      DI.CacheMgr.getTlCmdGemstoneVO().filter(({ gemstoneRefId }) => gemstoneRefId === refId).length,
    attributes: refId => DI.Ref.RefMgrgemstoneRef.getRef('refId', refId)?.extraEffect,
    open: ({ goods }: BagEntry<BagGoods & OwnedGem>) => DI.CtrlMgr.CtrlBag.BagGemInfo.load(goods),
  },
  GEM_DEBRIS: { isDebris: true, tips: '宝石碎片' },
};

const fragments = () => DI.ModelMgr.ModelBag.getTlCmdItemVoByType(BAG_ITEM_TYPE.GEM_DEBRIS);
const unset = () => DI.ModelMgr.ModelGem.Gems.filter(({ hadPutOn }) => !hadPutOn);

export const lists = {
  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_GEM]: () => ({ gemDebris: fragments(), gems: unset() }),
};

declare module '#app/game/bag/inventory/bag-lists' {
  interface BagLists extends ListsOf<typeof lists> {}
}

export const pages: BagPages = {
  [BagPageName.Gem]: {
    // Fragments come first, in their own order. The gems follow as the model returns them.
    contents: () => [...sortDebris(fragments()), ...unset()],
    hasStacks: true,
    changes: DIEventType.GEM_LIST,
    buttons: '宝石',
    actions: {
      btn_gem_convert: () => DI.CtrlMgr.CtrlHero.HeroGemConvert.load({ hasPutOn: false }),
      // The bag stays open unless the workshop reports success, so a refused opening leaves the
      // player on this page.
      async btn_gem_compose() {
        if (await openWorkshop(WorkshopPage.gems)) DI.CtrlMgr.CtrlBag.BagMain.unload();
      },
      btn_gem_one_resolve: () => DI.CtrlMgr.CtrlBag.BagGemOneSplit.load(),
    },
    readyBadge: { name: 'RDBagGemPeice', fragments },
    newBadge: { name: 'RDBagGemNew', lists: () => [fragments(), unset()] },
  },
};
