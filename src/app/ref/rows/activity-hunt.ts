import type { SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';
import type { ShopRow } from './shop';

declare module '../ref-rows' {
  interface RefRows {
    universeTreasureConfigRef: SettingRow;
    universeTreasureRewardRef: {
      refId: number;
      rewardGroupId: number;
      itemId: number;
      amount: number;
      Subscript: number;
      rewardTimes: number;
    };
    universeTreasureExchangeRef: Omit<ShopRow, 'shopType' | 'buyType'>;
  }
}

export const rules: TableRules = {
  universeTreasureRewardRef: { refersTo: { itemId: 'goods' } },
  universeTreasureExchangeRef: { id: ['shopRefId'] },
};
