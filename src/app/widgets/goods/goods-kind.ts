import type { BAG_ITEM_TYPE_CLICK, ITEM_EFFECT_TYPE } from '#app/enum/goods';
import type { BagLists } from '#app/game/bag/inventory/bag-lists';
import type { BagEntry } from '#app/game/bag/main/bag-entry';
import type { BagPages } from '#app/game/bag/main/bag-page';
import type { BagPageName } from '#app/game/bag/main/bag-page-name';
import type { ObtainWays } from '#app/game/bag/obtain-ways';
import type { CmdItemVO } from '#app/generated/messages';
import type { GoodsName } from '#app/ref/goods-ranges';
import type { AttributeEffect, Goods, GoodsRow } from '#app/ref/row-shapes';
import type { TableName } from '#app/ref/table-names';
import type { GoodsPage } from './goods-cells';
import type { ShownGoods } from './goods-details';
import type { GoodsFacts } from './goods-facts';
import type { ViewGoods } from './view-goods';
import type { Amounts } from './view-item-base';

/**
 * What a file `goods.ts` in the folder of a feature holds: all that the client does with a kind of goods. Nothing else
 * names the kind, neither the bag nor the widgets. It is found because it is there, and two files that claim the same
 * kind, page or ids fail at once with both their names.
 *
 * ```ts
 * // src/features/saddle/goods.ts
 * export const kinds: GoodsKinds = {
 *   SADDLE: {
 *     attributes: refId => DI.Ref.RefMgrsaddleRef.getRef('refId', refId)?.effect,
 *     open: ({ goods }) => DI.CtrlMgr.CtrlBag.SaddleInfo.load(goods.uniqueId),
 *   },
 * };
 * export const pages: BagPages = {
 *   [BagPageName.Saddle]: { contents: () => DI.ModelMgr.ModelSaddle.unworn },
 * };
 * ```
 *
 * What a kind doesn't say is as with plain items. Beside it stand `goods-ids.ts` with the ids of the goods, and
 * `screens.ts`, which adds their screens to `CtrlBag`: see `CtrlBehavior`.
 */
export interface GoodsFile {
  kinds?: GoodsKinds;
  /** What using an item does, by the `effectType` of its row. A tap on such items can open something of its own. */
  effects?: ItemEffects;
  pages?: BagPages;
  /** What `getBagDataByBagType` gives. */
  lists?: { readonly [Type in keyof BagLists]?: () => BagLists[Type] };
}

export type GoodsKinds = { readonly [Name in GoodsName]?: GoodsKind };

export type ItemEffects = { readonly [Effect in keyof typeof ITEM_EFFECT_TYPE]?: ItemEffect };

export interface ItemEffect extends GoodsTaps {
  /** It counts also for items that are a kind of their own. */
  isForAllItems?: boolean;
}

/** What happens when a player taps on goods. */
export interface GoodsTaps {
  /** What the tap opens, in the system's own words. Without it that has the name of the kind. */
  tapKind?: BAG_ITEM_TYPE_CLICK;
  /** Opens them from the bag. Without it their tips open. */
  open?(entry: BagEntry): unknown;
  /** The page of the tips that opens from the bag: it decides what can be done with them. */
  tips?: string;
  /** Tells about them where they are only shown. Without it the tips do. */
  tell?(goods: ShownGoods): unknown;
  /** Leads from the tips to where they are used. Gives whether the tips can close. */
  use?(refId: number): boolean;
}

export interface GoodsKind extends GoodsTaps {
  isDebris?: boolean;
  /** No two pieces are alike: a reward lists each one. */
  isUnique?: boolean;
  /** What objects of them call their ids, when it isn't `refId` or `itemRefId` and `uniqueId`. */
  idNames?: { refId?: string; uniqueId: string };
  /** How much the player owns, when that is no amount in the bag. */
  count?(refId: number): number | undefined;
  /** Sells so many for some goods. Without it they are sold as items are. Gives nothing when the server refuses. */
  sell?(refId: number, count: number, goods: readonly Goods[]): Promise<true | undefined>;
  /** The page of the bag where their amounts lie, among those of other kinds. */
  page?: BagPageName;
  /** Those that lie among the items although the server keeps them elsewhere. */
  amongItems?(): readonly CmdItemVO[];

  // ---- What the player reads

  /** Where it stands, when that isn't simply their row. */
  facts?: OwnFacts;
  /** All that the tips say, in place of the description with what follows. */
  text?(refId: number): string | undefined;
  attributes?(refId: number): readonly AttributeEffect[] | undefined;
  skills?(refId: number): readonly number[] | undefined;
  /** How much he owns and the ways to more, when the row doesn't list these. */
  obtain?(refId: number): Partial<ObtainWays>;

  // ---- How they look

  cell?: GoodsPage;
  /** Their name does not stand below the cell. */
  isNameless?: boolean;
  /** A tap on the cell does not tell about them. */
  isSilent?: boolean;
  /** They have a quality of their own in place of stars. */
  isGraded?: boolean;
  /** What stands on the cell, of what the screen gives. */
  amounts?(given: Amounts): Amounts;
  /** Shows those in a cell of the bag. Without it they have their number. */
  show?(widget: ViewGoods, entry: BagEntry): unknown;
}

/** The columns that tell about goods. */
type FactsRow = Omit<GoodsRow, 'obtainMethod'>;

interface OwnFacts {
  /** Tables beside those that hold the row. */
  tables?: readonly TableName[];
  row?(refId: number): FactsRow | undefined;
  /** What the row doesn't say. */
  more?(row: FactsRow): Partial<GoodsFacts>;
}
