import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

export interface ShopRow {
  shopRefId: number;
  /** The `id` of its shop in `shopLabelRef`. */
  shopType: number;
  name: string;
  item: Goods[];
  price: Goods[];
  /** Percent of the price that the player pays. */
  discount: number;
  /** A `BuyLimit`: 0 none, 1 daily, 2 weekly, 3 monthly, 4 in total. */
  buyType: number;
  amount: number;
  sort: number;
  icon?: string;
  /** A `ShopNeedType`, and the required amount. */
  purchaseAuthority?: number;
  parameter?: string;
  canBuy?: number;
  buyAuto?: number;
}

export interface ShopLabelRow {
  id: number;
  key: string;
  name: string;
  /** Currency of the shop. */
  shopLabelRef: number;
  consumeResources?: number[];
  refreshType: number[];
  refreshParam: {
    hour?: number;
    week?: number;
    recoverTime?: number;
    recoverMaxTimes?: number;
    dailyRefreshTimes?: number;
  };
  refreshTimesBuyConsume?: Record<number, Goods[]>;
  refreshTimesBuyMax?: number;
}

declare module '../ref-rows' {
  interface Settings {
    shopConfigRef: {
      exchageShopPeriod: number;
      exchageShopOrder: number[];
      exchageShowRewardItem: Record<number, Goods[]>;
    };
  }

  interface RefRows {
    gamePriceRef: { refId: number; type: number; time: number; cost: Goods[] };
    shopLabelRef: ShopLabelRow;
    shopRef: ShopRow;
  }
}

export const rules: TableRules = {
  gamePriceRef: { id: ['type', 'time'] },
  shopLabelRef: { refersTo: { shopLabelRef: 'goods', consumeResources: 'goods' } },
  shopRef: { id: ['shopRefId'], refersTo: { shopType: 'shopLabelRef' } },
};
