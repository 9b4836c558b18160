import type { Goods, GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    immortalsConfigRef: {
      unlockNormalMonsterStar: number;
      unlockExclusiveMonsterStar: number;
      unlockProfessionMonsterStar: number;
      /** What leads on from each star, beside fragments of the same weapon. */
      starCost: { fragments: number; cost: Goods[] }[];
      resetCost: Goods;
    };
  }

  interface RefRows {
    immortalsRef: GoodsRow & {
      /** Where heroes bear it: 1 for anybody's, 2 for that of one hero, 3 for that of a class. */
      site: number;
      monsterRefId?: number;
      job?: number;
      /** Its skill at every star. */
      skill: number[];
    };
  }
}

export const rules: TableRules = {
  immortalsRef: { refersTo: { skill: 'skillRef' } },
};
