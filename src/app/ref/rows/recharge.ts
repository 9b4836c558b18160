import type { Condition, Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

/** An offer for money, or a free one without `goodsId`. The screens of an offer read what they need. */
export interface RechargeRow {
  refId: number;
  /** What is paid for: a `key` of `payChannelRef`. Its second part is the price. */
  goodsId?: string;
  name?: string;
  desc?: string;
  reward: Goods[];
  reward1?: Goods[];
  reward2?: Goods[];
  dayReward?: Goods[];
  bestReward?: Goods;
  /** How often it can be bought; 0 is without end. */
  count?: number;
  /** The period that the limit is for. */
  buyType?: number;
  /** For so many days it works; then it is over, and can be bought again. */
  days?: number;
  /** The price without discount. */
  price?: number;
  money?: number;
  originalPrice?: number;
  discount?: number;
  /** What all its rewards are worth. */
  total?: number;
  /** The cycle and the day of events that come again. */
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
    /** The kinds of offers, and when each begins anew: every day, on a weekday, or on a day of the month. */
    rechargeRef: {
      refId: number;
      key: string;
      refreshParam?: { hour?: number; day?: number; week?: number; month?: number };
    };
    [offers: `rechargeTypeRef_${number}`]: RechargeRow;
    payChannelRef: {
      id: number;
      key: string;
      /** In yuan; read it with `inYuan`. */
      price: number;
      /** Set for what only money pays for. */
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
