/*
 * Types the tables for shops, draws, purchases with money and welfare rewards, and states how
 * their rows refer to each other. An offer leads through `goodsId` to a pay channel, a shop item
 * through `shopType` to its shop, and a pool through its classes to goods. The `rules` at the end
 * let the build check these links, so a new column that holds ids of another table needs an entry
 * there as well as a type.
 */
import type { Condition, Goods, RankReward, SystemEffect } from '../row-shapes';
import type { TableRules } from '../table-rules';

/** An offer for money, or a free one without `goodsId`. The screens of an offer read what they need. */
export interface RechargeRow {
  /**
   * Unique only within one `rechargeTypeRef_` table as far as the rules go, so keep the table
   * number together with the id.
   */
  refId: number;
  /** What is paid for: a `key` of `payChannelRef`. Its second part is the price. */
  goodsId?: string;
  name?: string;
  desc?: string;
  reward: Goods[];
  reward1?: Goods[];
  reward2?: Goods[];
  dayReward?: Goods[];
  /**
   * A single item, unlike the other rewards here, which are lists.
   */
  bestReward?: Goods;
  /** How often it can be bought; 0 is without end. */
  count?: number;
  /** The period that the limit is for. */
  buyType?: number;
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
  /**
   * Not among the checked references of `rechargeTypeRef`, so a wrong id here passes the build
   * unnoticed.
   */
  preRefId?: number;
  refIdList?: number[];
  condition?: Condition[];
  target?: number;
}

interface PoolRow {
  refId: number;
  type: number;
  sort: number;
  freeCount: number;
  callVoucher: Goods[];
  oncePrice: Goods[];
  tenPrice?: Goods[];
}

/**
 * Also the base of `universeTreasureExchangeRef`: a column added here appears in both tables,
 * unless it is omitted there.
 */
interface ShopRow {
  shopRefId: number;
  /** The `id` of its shop in `shopLabelRef`. */
  shopType: number;
  name: string;
  item: Goods[];
  price: Goods[];
  /** Percent of the price that are paid. */
  discount: number;
  /** 0 no limit, 1 by day, 2 by week, 3 by month, 4 for ever. */
  buyType: number;
  amount: number;
  sort: number;
  icon?: string;
  /** A `ShopNeedType`, and how much of it is needed. */
  purchaseAuthority?: number;
  parameter?: string;
  canBuy?: number;
  buyAuto?: number;
}

/**
 * The column `shopLabelRef` has the same name as the table but holds an id of goods, not of a
 * shop.
 */
interface ShopLabelRow {
  id: number;
  key: string;
  name: string;
  /** The goods that are paid with. */
  shopLabelRef: number;
  /**
   * A list of goods ids; the check looks at each entry.
   */
  consumeResources?: number[];
  refreshType: number[];
  refreshParam: {
    hour?: number;
    week?: number;
    recoverTime?: number;
    recoverMaxTimes?: number;
    dailyRefreshTimes?: number;
  };
  /**
   * Keyed by number, so a lookup can find nothing: handle undefined, also for the property itself.
   */
  refreshTimesBuyConsume?: Record<number, Goods[]>;
  refreshTimesBuyMax?: number;
}

declare module '../ref-rows' {
  interface RefRows {
    shopLabelRef: ShopLabelRow;
    shopRef: ShopRow;
    /**
     * `refId` is at the same time an id of `functionOpenRef`, so a new row needs a function with
     * that number.
     */
    treasurePavilionRef: { refId: number; tips: string; icon: string; reward?: Goods[] };

    // ---- Recruiting and drawing
    poolInfoRef: PoolRow;
    /**
     * Links pools and classes. Neither id is unique alone: pool 1 may have classes 10 and 11, and
     * class 10 may also be in pool 2, but the pair 1 and 10 may occur once.
     */
    poolRef: { poolRefId: number; classRefId: number };
    /**
     * One row holds all goods of a class, so the class id alone identifies it.
     */
    poolItemRef: { classRefId: number; itemRefId: Goods[] };
    /**
     * Identified by pool and star together: the previews of pool 1 for 4 and 5 stars are two rows.
     */
    poolPreviewRef: {
      poolRefId: number;
      star: number;
      piece?: { rate: number };
      full?: { rate: number };
      monsterRefId: number[];
    };
    treasureRewardGroupRef: {
      refId: number;
      rewardGroupId: number;
      itemId: number;
      amount: number;
      weight: number;
    };
    treasureLuckyPrizeRef: { refId: number; type: number; demandLuckyValue: number; reward: Goods[] };
    treasureRankRef: RankReward & { limit: number };
    universeTreasureRewardRef: {
      refId: number;
      rewardGroupId: number;
      itemId: number;
      amount: number;
      Subscript: number;
      rewardTimes: number;
    };
    /**
     * Keeps `shopRefId` as its id, but has neither a shop nor a limit period, so code for
     * `ShopRow` cannot take these rows without a check.
     */
    universeTreasureExchangeRef: Omit<ShopRow, 'shopType' | 'buyType'>;

    // ---- For money
    rechargeRef: { refId: number; key: string; refreshParam?: ShopLabelRow['refreshParam'] };
    /**
     * The template key gives every numbered offer table the same row type. `rechargeTypeRef_3` is
     * typed here and checked by the rule `rechargeTypeRef`.
     */
    [offers: `rechargeTypeRef_${number}`]: RechargeRow;
    /**
     * Identified by `key`, although there is an `id` too, because offers store the key in
     * `goodsId`. Renaming a key therefore breaks each offer that uses it.
     */
    payChannelRef: {
      id: number;
      key: string;
      price: number;
      vipExp: number;
      gmConsume?: Goods[];
      show?: number;
      order?: number;
      path?: string;
      reward?: Goods[];
      timesReward?: Record<number, Goods[]>;
      tipsNum?: Record<number, string[]>;
    };
    /**
     * `preRefId` points back into this same table, so privileges can form a chain; it is absent or
     * 0 at the start.
     */
    privilegeRef: { refId: number; name: string; preRefId?: number; effect: SystemEffect[] };
    /**
     * Both goods ids are keys of `payChannelRef`, so both channels must exist.
     */
    itemRechargeCardRef: { refId: number; name: string; originalGoodsId: string; currentGoodsId: string };
    accumulativeDayRef: {
      refId: number;
      minOrder: number;
      maxOrder: number;
      day: number;
      name: string;
      reward: Goods[];
      targetLocation: number;
    };
    dayAccumuRechargeRef: { refId: number; openDay: number; title: string; number: number; reward: Goods[] };
    giftCheapRef: {
      refId: number;
      type: number;
      reward: Goods[];
      consume: Goods[];
      original: Goods[];
      hour: number;
    };
    levelGiftRef: { refId: number; level: number; reward: Goods[] };
    /**
     * `number` identifies the row, here and in the total table below, so no two rows of a table
     * may share it.
     */
    rechargeActivityDailyRef: { number: number; reward: Goods[] };
    rechargeActivityTotalRef: { number: number; reward: Goods[] };
    rechargeActivityCommentRef: { reward: Goods[] };
    rechargeActivityDialyMatchRef: { reward: Goods[] };
    rechargeActivityServerOpenRef: { reward: Goods[] };

    // ---- Welfare
    limitTimeCardRef: { refId: number; dayReward: Goods[] };
    monthSigninRef: { refId: number; type: number; reward: Goods[] };
    monthSigninCumulativeRef: {
      refId: number;
      type: number;
      cumulativeAttendance: number;
      cumulativeReward: Goods[];
    };
    signInRef: { signInRefId: number; desc: string; bestReward: Goods; reward: Goods[] };
    startWorkRef: { refId: number; dayOfWeek: number; reward: Goods[] };
    weekendCarpDrawRef: { refId: number; itemId: number; amount: number; level: number };
    proudGiftTaskRef: { type: number; desc: string; effect: Goods[] };
    /**
     * The description itself is the id, so two rows may not have the same text, and editing the
     * text changes the id.
     */
    shanceRef: { desc: string; icon: string; reward: Goods[] };
  }
}

/**
 * Tables without an entry, or without `id` in it, are identified by `refId`, `id` or `key`. In
 * `refersTo`, 0 passes as no id, and list columns such as `monsterRefId` are checked entry by
 * entry.
 */
export const rules: TableRules = {
  shopLabelRef: { refersTo: { shopLabelRef: 'goods', consumeResources: 'goods' } },
  shopRef: { id: ['shopRefId'], refersTo: { shopType: 'shopLabelRef' } },
  treasurePavilionRef: { refersTo: { refId: 'functionOpenRef' } },
  poolRef: {
    id: ['poolRefId', 'classRefId'],
    refersTo: { poolRefId: 'poolInfoRef', classRefId: 'poolItemRef' },
  },
  poolItemRef: { id: ['classRefId'] },
  poolPreviewRef: {
    id: ['poolRefId', 'star'],
    refersTo: { poolRefId: 'poolInfoRef', monsterRefId: 'monsterRef' },
  },
  treasureRewardGroupRef: { refersTo: { itemId: 'goods' } },
  universeTreasureRewardRef: { refersTo: { itemId: 'goods' } },
  universeTreasureExchangeRef: { id: ['shopRefId'] },
  rechargeTypeRef: { refersTo: { goodsId: 'payChannelRef' } },
  payChannelRef: { id: ['key'] },
  privilegeRef: { refersTo: { preRefId: 'privilegeRef' } },
  itemRechargeCardRef: { refersTo: { originalGoodsId: 'payChannelRef', currentGoodsId: 'payChannelRef' } },
  accumulativeDayRef: { refersTo: { targetLocation: 'getAwayRef' } },
  rechargeActivityDailyRef: { id: ['number'] },
  rechargeActivityTotalRef: { id: ['number'] },
  signInRef: { id: ['signInRefId'] },
  weekendCarpDrawRef: { refersTo: { itemId: 'goods' } },
  proudGiftTaskRef: { id: ['type'] },
  shanceRef: { id: ['desc'] },
};
