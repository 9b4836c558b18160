import type { Goods, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

interface PoolRow {
  refId: number;
  type: number;
  sort: number;
  freeCount: number;
  callVoucher: Goods[];
  oncePrice: Goods[];
  tenPrice?: Goods[];
}

declare module '../ref-rows' {
  interface RefRows {
    poolConfigRef: SettingRow;
    poolInfoRef: PoolRow;
    poolRef: { poolRefId: number; classRefId: number };
    poolItemRef: { classRefId: number; itemRefId: Goods[] };
    poolPreviewRef: {
      poolRefId: number;
      star: number;
      piece?: { rate: number };
      full?: { rate: number };
      monsterRefId: number[];
    };
  }
}

export const rules: TableRules = {
  poolRef: {
    id: ['poolRefId', 'classRefId'],
    refersTo: { poolRefId: 'poolInfoRef', classRefId: 'poolItemRef' },
  },
  poolItemRef: { id: ['classRefId'] },
  poolPreviewRef: {
    id: ['poolRefId', 'star'],
    refersTo: { poolRefId: 'poolInfoRef', monsterRefId: 'monsterRef' },
  },
};
