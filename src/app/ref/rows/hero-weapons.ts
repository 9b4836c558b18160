import type { Goods, GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    immortalsConfigRef: {
      unlockNormalMonsterStar: number;
      unlockExclusiveMonsterStar: number;
      unlockProfessionMonsterStar: number;
      /** Cost of the next star, by current star: fragments of the same weapon, and goods. */
      starCost: { fragments: number; cost: Goods[] }[];
      resetCost: Goods;
    };
  }

  interface RefRows {
    immortalsRef: GoodsRow & {
      /** Slot: 1 for any hero, 2 for one hero, 3 for a class. */
      site: number;
      monsterRefId?: number;
      job?: number;
      /** Skill at each star. */
      skill: number[];
    };
  }
}

export const rules: TableRules = {
  immortalsRef: { refersTo: { skill: 'skillRef' } },
};
