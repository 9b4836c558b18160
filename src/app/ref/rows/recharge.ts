import type { Condition, Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

/** A paid offer, or a free one without `goodsId`. Each screen uses the columns that it needs. */
export interface RechargeRow {
  refId: number;
  /** Product: a `key` of `payChannelRef`. The second part of the key is the price. */
  goodsId?: string;
  name?: string;
  desc?: string;
  reward: Goods[];
  reward1?: Goods[];
  reward2?: Goods[];
  dayReward?: Goods[];
  bestReward?: Goods;
  /** Maximum number of purchases; 0 is unlimited. */
  count?: number;
  /** Period of the limit: a `BuyLimit`. */
  buyType?: number;
  /** Duration in days. Afterwards it can be bought again. */
  days?: number;
  /** Price without discount. */
  price?: number;
  money?: number;
  originalPrice?: number;
  discount?: number;
  /** Total value of its rewards. */
  total?: number;
  /** Cycle and day of recurring events. */
  round?: number;
  number?: number;
  type?: number;
  page?: number;
  order?: number;
  tips?: string;
  label?: string;
  hide?: number;
  showType?: number;
  preRefId?: number;
  refIdList?: number[];
  condition?: Condition[];
  target?: number;
}

declare module '../ref-rows' {
  interface Settings {
    rechargeConfigRef: {
      limitedTimeBuyLabel: Record<number, string>;
      limitedTimeBuyLabelLevel: Record<number, number>;
      godDemonAward: Goods[];
    };
  }

  interface RefRows {
    /** Kinds of offers, and when their purchase limits are reset: daily, on a weekday, or on a day of the month. */
    rechargeRef: {
      refId: number;
      key: string;
      refreshParam?: { hour?: number; day?: number; week?: number; month?: number };
    };
    [offers: `rechargeTypeRef_${number}`]: RechargeRow;
    payChannelRef: {
      id: number;
      key: string;
      /** In yuan, or in fen with `isInFen`. Read it with `inYuan`. */
      price: number;
      /** Set for products that only money can pay for. Their price is in fen. */
      isInFen?: true;
      vipExp: number;
      gmConsume?: Goods[];
      show?: number;
      order?: number;
      path?: string;
      reward?: Goods[];
      timesReward?: Record<number, Goods[]>;
      tipsNum?: Record<number, string[]>;
    };
    itemRechargeCardRef: { refId: number; name: string; originalGoodsId: string; currentGoodsId: string };
  }
}

export const rules: TableRules = {
  rechargeTypeRef: { refersTo: { goodsId: 'payChannelRef' } },
  payChannelRef: { id: ['key'] },
  itemRechargeCardRef: { refersTo: { originalGoodsId: 'payChannelRef', currentGoodsId: 'payChannelRef' } },
};
