import type { Goods, GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

export interface ItemRow extends GoodsRow {
  /** An `ITEM_TYPE`. */
  type: number;
  /** An `ITEM_EFFECT_TYPE`. */
  effectType?: number;
  /** An `ITEM_USE_TYPE`. */
  useType?: number;
  /** Goods that the player gets for using the item. */
  effect?: Goods[];
  key?: string;
  /** Function that uses the item: an id of `getAwayRef`. */
  goto?: number;
  /** Maximum amount in one cell of the bag. */
  maxPile?: number;
  /** Position among items of the same `order`, from 0. */
  sort?: number;
  /** Price at which the player can sell one. Default: can't be sold. */
  sale?: Goods[];
}

declare module '../ref-rows' {
  interface RefRows {
    /** Options of a choice chest: the player chooses one of these goods. Default `number`: 1. */
    itemRewardRef: { id: number; itemRefId: number; rewardId: number; number?: number };
    [items: `itemRef_${number}`]: ItemRow;
    playerResRef: GoodsRow & { key: string };
    sundriesRef: GoodsRow & { key: string };
  }
}

export const rules: TableRules = {
  itemRewardRef: { refersTo: { itemRefId: 'goods', rewardId: 'goods' } },
  itemRef_2: { refersTo: { goto: 'getAwayRef', obtainMethod: 'getAwayRef' } },
  itemRef_30: { refersTo: { goto: 'getAwayRef', obtainMethod: 'getAwayRef' } },
};
