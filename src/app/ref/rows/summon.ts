import type { Goods, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

interface PoolRow {
  refId: number;
  /** The kind of pool, an `ePOOL_PRICE`. */
  type: number;
  sort: number;
  /** Free draws of a day. */
  freeCount: number;
  callVoucher: Goods[];
  oncePrice: Goods[];
  tenPrice?: Goods[];
  /** What each draw brings beside what is drawn. */
  point?: Goods[];
}

/** A class of goods that lies in a pool. */
interface PoolClassRow {
  poolRefId: number;
  classRefId: number;
  /** How often it is drawn, compared with the other classes of the pool. */
  weight: number;
  /** It comes at the latest with this draw since the last one. */
  guarantee?: number;
}

declare module '../ref-rows' {
  interface RefRows {
    poolConfigRef: SettingRow;
    poolInfoRef: PoolRow;
    poolRef: PoolClassRow;
    poolItemRef: { classRefId: number; itemRefId: Goods[] };
    poolPreviewRef: {
      poolRefId: number;
      star: number;
      /** Of a hundred draws so many bring a hero of that star, and so many fragments of one. */
      rate: { piece?: number; full?: number };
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
