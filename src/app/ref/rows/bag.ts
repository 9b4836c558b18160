import type { Goods, GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

export interface ItemRow extends GoodsRow {
  /** An `ITEM_TYPE`. */
  type: number;
  /** An `ITEM_EFFECT_TYPE`. */
  effectType?: number;
  /** An `ITEM_USE_TYPE`. */
  useType?: number;
  /** What using it gives. */
  effect?: Goods[];
  key?: string;
  /** Where it is used: an id of `getAwayRef`. */
  goto?: number;
  /** How many lie in one cell of the bag. */
  maxPile?: number;
  /** Its place among items of the same `order`, from 0 on. */
  sort?: number;
  /** What the player gets for one that he sells. Others can't be sold. */
  sale?: Goods[];
}

declare module '../ref-rows' {
  interface RefRows {
    /** What an item holds of which the player chooses one thing: so many of some goods, or one. */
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
