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
    /** Rewards. Some settings of the same event are found by key, others by position. */
    universeTreasureRewardRef: {
      refId: number;
      /** Starts with the kind of draw that can win it: 100… or 200…. */
      rewardGroupId: number;
      itemId: number;
      amount: number;
      /** Rank of the prize: 1 is the best, 0 has none. */
      Subscript: number;
      /** Maximum number of times that a player can win it; 0 is unlimited. */
      rewardTimes: number;
    };
    /** Reward group of each field for a kind of draw, and the field's weight in ten-thousandths. */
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
