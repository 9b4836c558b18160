import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';
import type { ShopRow } from './shop';

type Grid = 'one' | 'two' | 'three' | 'four' | 'five' | 'six' | 'seven' | 'eight';

declare module '../ref-rows' {
  interface Settings {
    universeTreasureConfigRef: {
      id: number;
      icon: string;
      luckyCost: Goods[];
      luckyNum: number[];
      yuanBaoCost: Goods[];
      yuanBaoNum: number[];
      keyPrice: number;
      luckyDayLimit: number;
      yuanBaoDayLimit: number;
      yuanBaoDayFree: number;
      luckyCoin: number;
      yuanBaoCoin: number;
      coin: number;
    };
  }

  interface RefRows {
    /** Some settings are found by their keys, others by their places in the table. */
    universeTreasureRewardRef: {
      refId: number;
      /** The kind of draw that brings it is in here: 100… or 200…. */
      rewardGroupId: number;
      itemId: number;
      amount: number;
      /** 1 for the best, 0 for those without a rank. */
      Subscript: number;
      /** How often a player can win it; 0 is without end. */
      rewardTimes: number;
    };
    /** What lies in the fields for a kind of draw, and how often it comes, in hundredths of a percent. */
    universeTreasureSiteRef: { refId: number } & {
      [Column in `${Grid}GridGroupId` | `${Grid}GridWeight`]: number;
    };
    universeTreasureExchangeRef: Omit<ShopRow, 'shopType'>;
  }
}

export const rules: TableRules = {
  universeTreasureRewardRef: { refersTo: { itemId: 'goods' } },
  universeTreasureExchangeRef: { id: ['shopRefId'] },
};
