/*
 * Plugs beads into the general bag code through exported tables: how a bead is drawn and opened,
 * what a gift item does when used, which beads the bag lists and what its bead page offers. The
 * page takes its contents from the same list function that is exported for the bag, then sorts
 * them. The functions read the cache when called, so nothing here holds state.
 */
import { DI } from '#app/controller/di';
import { BAG_CLASSIFY_TYPE } from '#app/enum/goods';
import type { ListsOf } from '#app/game/bag/inventory/bag-lists';
import type { BagEntry } from '#app/game/bag/main/bag-entry';
import type { BagPages } from '#app/game/bag/main/bag-page';
import { BagPageName } from '#app/game/bag/main/bag-page-name';
import { openWorkshop, WorkshopPage } from '#app/game/bag/open-workshop';
import type { CmdPreciousBeadVO } from '#app/generated/messages';
import type { GoodsKinds, ItemEffects } from '#app/widgets/goods/goods-kind';

export const kinds: GoodsKinds = {
  JEWEL: {
    isUnique: true,
    idNames: { refId: 'beadRefId', uniqueId: 'beadUniqueId' },
    cell: 'jewel',
    isNameless: true,
    isSilent: true,
    show: (widget, { goods }: BagEntry<CmdPreciousBeadVO>) => widget.updateByVO(goods),
    open: ({ goods }: BagEntry<CmdPreciousBeadVO>) =>
      DI.CtrlMgr.CtrlBag.showJewelDetail({ uid: goods.beadUniqueId, showBtn: true }),
    // Here only a kind is known and no owned bead, so refId is passed instead of uid and no
    // buttons are asked for.
    showDetails: ({ refId }) => DI.CtrlMgr.CtrlBag.showJewelDetail({ refId }),
  },
};

export const effects: ItemEffects = {
  PERFECT_JEWEL: {
    isForAllItems: true,
    /** Opens the dialog where the player chooses the bead's attributes. */
    use(refId) {
      const [bead] = DI.ModelMgr.ModelBag.getRefByRefId(refId)?.effect ?? [];
      // The limit comes from the first effect of the item. A missing effect and a number of 0 both
      // give a limit of 1.
      DI.CtrlMgr.CtrlBag.showPanelJewelGiftBag3({ refId, number: 1, limitNum: bead?.number || 1 });
      return true;
    },
  },
};

export const lists = {
  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_JEWEL]: () =>
    DI.CacheMgr.getTlCmdPreciousBeadVO().filter(({ slot }) => slot === 0),
};

declare module '#app/game/bag/inventory/bag-lists' {
  // Adds the keys of lists to the bag's own type, so that a new entry above is typed without an
  // edit there.
  interface BagLists extends ListsOf<typeof lists> {}
}

export const pages: BagPages = {
  [BagPageName.Jewel]: {
    contents: () => inOrder(lists[BAG_CLASSIFY_TYPE.BAG_CLASSIFY_JEWEL]()),
    changes: 'CmdPreciousBeadVO',
    buttons: '宝珠',
    actions: {
      btn_jewel_get: () => DI.CtrlMgr.getCtrlJewel(jewels => jewels.openLayerJewelExplore()),
      btn_jewel_compound: () => openWorkshop(WorkshopPage.beads),
      btn_jewel_resolve: () => DI.CtrlMgr.CtrlBag.BagJewelResolve.load(),
    },
    // Includes the beads that heroes wear, which the bag doesn't show.
    newBadge: { name: 'RDBagJewelNew', lists: () => [DI.CacheMgr.getTlCmdPreciousBeadVO()] },
  },
};

/** Sorts by order, then by score, best first. */
function inOrder(beads: readonly CmdPreciousBeadVO[]): CmdPreciousBeadVO[] {
  // A bead without a table row counts as order 0.
  const orderOf = ({ beadRefId }: CmdPreciousBeadVO) =>
    DI.Ref.RefMgrpreciousBeadRef.getRef('refId', beadRefId)?.beadOrder ?? 0;
  // Order 5 with score 10 comes before order 4 with score 90. The score decides only when the
  // orders are equal, as their difference is then 0.
  return beads.toSorted((left, right) => orderOf(right) - orderOf(left) || right.score - left.score);
}
