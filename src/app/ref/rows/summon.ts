import type { Goods } from '../row-shapes';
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
  interface Settings {
    poolConfigRef: {
      battleHorseDayDrowMax: number;
      /** What the chests hold, by the number of draws that opens each. */
      battleHorseBoxReward: Record<number, Goods[]>;
      crazyThousandGroup: number;
      crazyThousandTimes: number;
      /** How many days each period lasts. */
      crazyThousandDays: number[];
      dragonGlobalMax: number;
      /** What the boxes hold, by the number of draws that opens each. */
      dragonBoxReward: Record<number, Goods[]>;
    };
  }

  interface RefRows {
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
