import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

interface PoolRow {
  refId: number;
  /** An `ePOOL_PRICE`. */
  type: number;
  sort: number;
  /** Free draws per day. */
  freeCount: number;
  callVoucher: Goods[];
  oncePrice: Goods[];
  tenPrice?: Goods[];
  /** Bonus for each draw. */
  point?: Goods[];
}

/** A class of goods in a pool. */
interface PoolClassRow {
  poolRefId: number;
  classRefId: number;
  /** Weight among the classes of the pool. */
  weight: number;
  /** Maximum number of draws until it is drawn. */
  guarantee?: number;
}

declare module '../ref-rows' {
  interface Settings {
    poolConfigRef: {
      battleHorseDayDrowMax: number;
      /** Contents of the chests, by the number of draws that unlocks them. */
      battleHorseBoxReward: Record<number, Goods[]>;
      crazyThousandGroup: number;
      crazyThousandTimes: number;
      /** Duration of each period in days. */
      crazyThousandDays: number[];
      dragonGlobalMax: number;
      /** Contents of the chests, by the number of draws that unlocks them. */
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
      /** Percent of draws that bring a hero with these stars (`full`), or fragments of one (`piece`). */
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
