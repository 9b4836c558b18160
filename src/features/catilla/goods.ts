import { DI } from '#app/controller/di';
import { BAG_CLASSIFY_TYPE } from '#app/enum/goods';
import type { ListsOf } from '#app/game/bag/inventory/bag-lists';
import type { BagEntry, BagGoods } from '#app/game/bag/main/bag-entry';
import type { BagPages } from '#app/game/bag/main/bag-page';
import { BagPageName } from '#app/game/bag/main/bag-page-name';
import type { CmdCatillaVO } from '#app/generated/messages';
import type { GoodsKinds } from '#app/widgets/goods-kind';

interface Tally extends BagGoods {
  hadPutOn: boolean;
  data: CmdCatillaVO;
}

export const kinds: GoodsKinds = {
  CATILLA: {
    isUnique: true,
    isNameless: true,
    attributes: refId => DI.Ref.RefMgrcatillaRef.getRef('refId', refId)?.baseEffect,
    // A tally has its level in place of a number, and a single one has none.
    amounts: ({ count = 0, level }) => ({ count: level ?? (count > 1 ? count : 0) }),
    show: (widget, { refId, goods }: BagEntry<Tally>) =>
      widget.updateByRefId(refId, 0, 0, goods.data.intensify),
    open: ({ goods }: BagEntry<Tally>) =>
      DI.CtrlMgr.getCtrlCatilla(tallies => tallies.showCatillaInfo({ uid: goods.data.id, showBtn: true })),
    tell: ({ refId }) => DI.CtrlMgr.getCtrlCatilla(tallies => tallies.showCatillaInfo({ refId })),
  },
};

export const lists = {
  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_CATILLA]: () => DI.ModelMgr.ModelCatilla.catillaList.slice(),
};

declare module '#app/game/bag/inventory/bag-lists' {
  interface BagLists extends ListsOf<typeof lists> {}
}

export const pages: BagPages = {
  [BagPageName.Catilla]: {
    partOf: BagPageName.BaoWu,
    contents() {
      const { ModelCatilla } = DI.ModelMgr;
      const unworn = ModelCatilla.catillaList.filter((tally: Tally) => !tally.data.monsterId);
      return unworn.sort((a: Tally, b: Tally) => ModelCatilla.catillaSortFun(a, b));
    },
    newBadge: {
      name: 'RDBagCatilla',
      lists: () => [DI.ModelMgr.ModelCatilla.catillaList.filter((tally: Tally) => !tally.hadPutOn)],
    },
  },
};
