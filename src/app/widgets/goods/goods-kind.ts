import type { BAG_ITEM_TYPE_CLICK, ITEM_EFFECT_TYPE } from '#app/enum/goods';
import type { GoodsSources } from '#app/game/bag/goods-sources';
import type { BagLists } from '#app/game/bag/inventory/bag-lists';
import type { BagEntry } from '#app/game/bag/main/bag-entry';
import type { BagPages } from '#app/game/bag/main/bag-page';
import type { BagPageName } from '#app/game/bag/main/bag-page-name';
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
 * Exports of a feature's file `goods.ts`: everything that the client does with a kind of goods. The bag and the widgets
 * find these files by name. If two files define the same kind or page, the client fails at the start and names both.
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
 * A kind behaves like plain items wherever it has no entry of its own. The feature also needs `goods-ids.ts` with the
 * ids of the goods, and `screens.ts` if it adds screens to `CtrlBag`: see `CtrlBehavior`.
 */
export interface GoodsFile {
  kinds?: GoodsKinds;
  /** Special behaviour of items, by the `effectType` of their rows. */
  effects?: ItemEffects;
  pages?: BagPages;
  /** Lists that `getBagDataByBagType` returns. */
  lists?: { readonly [Type in keyof BagLists]?: () => BagLists[Type] };
}

export type GoodsKinds = { readonly [Name in GoodsName]?: GoodsKind };

export type ItemEffects = { readonly [Effect in keyof typeof ITEM_EFFECT_TYPE]?: ItemEffect };

export interface ItemEffect extends GoodsTaps {
  /** Whether it also applies to items whose `type` is a kind of its own. */
  isForAllItems?: boolean;
}

/** Reactions to taps on goods. */
export interface GoodsTaps {
  /** Result of `tapKindOfGoods`. Default: the member with the name of the kind. */
  tapKind?: BAG_ITEM_TYPE_CLICK;
  /** Opens the goods from the bag. Default: opens their tips. */
  open?(entry: BagEntry): unknown;
  /** Page of the tips when they are opened from the bag. Determines the available buttons. */
  tips?: string;
  /** Opens the details from a cell that only displays the goods. Default: opens their tips. */
  showDetails?(goods: ShownGoods): unknown;
  /** Opens the screen where the goods are used. Returns whether the tips can close. */
  use?(refId: number): boolean;
}

export interface GoodsKind extends GoodsTaps {
  isDebris?: boolean;
  /** Every piece is different, so a reward lists each one separately. */
  isUnique?: boolean;
  /** Names of the id fields in their records, if they differ from `refId` or `itemRefId` and `uniqueId`. */
  idNames?: { refId?: string; uniqueId: string };
  /** Returns the amount that the player owns. Default: the amount in the bag. */
  count?(refId: number): number | undefined;
  /** Sells a number of them. Default: sells them like items. Resolves to `undefined` if the server refuses. */
  sell?(refId: number, count: number, goods: readonly Goods[]): Promise<true | undefined>;
  /** Page of the bag that lists them together with other kinds. */
  page?: BagPageName;
  /** Returns records that the bag lists among the items, although the server stores them elsewhere. */
  amongItems?(): readonly CmdItemVO[];

  // ---- Texts

  /** Source of the goods' texts. Default: their row. */
  facts?: OwnFacts;
  /** Returns the whole text of the tips. Default: the description, attributes and skills. */
  text?(refId: number): string | undefined;
  attributes?(refId: number): readonly AttributeEffect[] | undefined;
  skills?(refId: number): readonly number[] | undefined;
  /** Returns the owned amount and the sources of the goods, if their row doesn't list them. */
  obtain?(refId: number): Partial<GoodsSources>;

  // ---- Looks

  cell?: GoodsPage;
  /** Hides the name below the cell. */
  isNameless?: boolean;
  /** Taps on the cell don't open details. */
  isSilent?: boolean;
  /** Shows the quality of the goods instead of their stars. */
  isGraded?: boolean;
  /** Selects the amounts that the cell shows. */
  amounts?(given: Amounts): Amounts;
  /** Shows the goods in a cell of the bag. Default: with their number. */
  show?(widget: ViewGoods, entry: BagEntry): unknown;
}

/** Columns with texts and looks. */
type FactsRow = Omit<GoodsRow, 'obtainMethod'>;

interface OwnFacts {
  /** Additional tables to load. */
  tables?: readonly TableName[];
  row?(refId: number): FactsRow | undefined;
  /** Returns facts that the row lacks. */
  more?(row: FactsRow): Partial<GoodsFacts>;
}
