/*
 * Tells the goods widgets and the bag how to show divine weapons and their fragments. A weapon
 * opened from the bag brings its entry along, so the details can find the owned record and offer
 * buttons; elsewhere the kind and the star are enough. The tabs under the page for weapons differ
 * in the list they ask of the model, and `inOrder` sorts the weapons in each of those lists.
 */
import { DI } from '#app/controller/di';
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import type { BagEntry } from '#app/game/bag/main/bag-entry';
import { sortItem } from '#app/game/bag/main/bag-orders';
import type { BagPages } from '#app/game/bag/main/bag-page';
import { BagPageName } from '#app/game/bag/main/bag-page-name';
import type { GoodsKinds } from '#app/widgets/goods/goods-kind';
import type { Int64 } from '#framework/proto/int64';

/**
 * What the bag needs of a weapon for drawing and sorting.
 */
interface Weapon {
  refId: number;
  star: number;
  quality: number;
  /** The server's record. */
  vo?: { immortalsUniqueId: Int64; star?: number };
}

export const kinds: GoodsKinds = {
  HERO_WEAPON: {
    idNames: { refId: 'immortalsRefId', uniqueId: 'immortalsUniqueId' },
    cell: 'immortals',
    isNameless: true,
    isSilent: true,
    skills: refId => DI.Ref.RefMgrimmortalsRef.getRef('refId', refId)?.skill,
    show(widget, { refId, goods }: BagEntry<Weapon>) {
      widget.setVO(goods);
      widget.updateByRefId(refId, 0, goods.star);
    },
    // Passes the whole entry as `vo`; the details popup takes the id from the record inside it.
    // `showDetails` passes none, so its popup has no buttons.
    open: ({ refId, goods }: BagEntry<Weapon>) =>
      DI.CtrlMgr.CtrlBag.showImmortalsDetails({ refId, star: goods.star, vo: goods, showBtn: true }),
    showDetails: ({ refId, star }) => DI.CtrlMgr.CtrlBag.showImmortalsDetails({ refId, star }),
  },
  WEAPON_DEBRIS: {
    cell: 'immortals',
    isNameless: true,
    isSilent: true,
    // Both ways open the same popup, which needs no more than the id.
    open: ({ refId }) => DI.CtrlMgr.CtrlBag.showImmortalsDebrisDetails(refId),
    showDetails: ({ refId }) => DI.CtrlMgr.CtrlBag.showImmortalsDebrisDetails(refId),
  },
};

/**
 * Makes the tabs below belong to the one page for weapons.
 */
const partOf = BagPageName.Immortals;

export const pages: BagPages = {
  [BagPageName.Immortals]: {},
  [BagPageName.AllImmortals]: {
    partOf,
    contents() {
      const { ModelBag, ModelHeroImmortals } = DI.ModelMgr;
      const fragments = ModelBag.getTlCmdItemVoByType(BAG_ITEM_TYPE.WEAPON_DEBRIS);
      // Weapons and fragments are sorted apart, each by their own rule, so the fragments follow
      // after the last weapon.
      return [...inOrder(ModelHeroImmortals.getTlCmdImmortalsVO(true)), ...sortItem(fragments)];
    },
  },
  [BagPageName.CommonImmortals]: {
    partOf,
    contents: () => inOrder(DI.ModelMgr.ModelHeroImmortals.getTlCommonImmortalsVO(true)),
  },
  [BagPageName.SpecialImmortals]: {
    partOf,
    contents: () => inOrder(DI.ModelMgr.ModelHeroImmortals.getTlExclusiveImmortalsVO(true)),
  },
  [BagPageName.ProfessionImmortals]: {
    partOf,
    contents: () => inOrder(DI.ModelMgr.ModelHeroImmortals.getTlProfessionImmortalsVO(true)),
  },
  // This tab shows recipes.
  [BagPageName.ImmortalsDebris]: { partOf },
};

/** Sorts weapons by stars, most first. */
function inOrder(weapons: readonly Weapon[]): Weapon[] {
  // `toSorted` leaves the model's array untouched. Stars come from the server's record and count
  // as 0 without one; equal stars go by quality, then by the higher refId. A weapon with 3 stars
  // and quality 2 thus precedes one with 2 stars and quality 5.
  return weapons.toSorted(
    (left, right) =>
      (right.vo?.star ?? 0) - (left.vo?.star ?? 0) ||
      right.quality - left.quality ||
      right.refId - left.refId,
  );
}
