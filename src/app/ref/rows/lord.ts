import type { AttributeEffect, Goods, GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    compomentConfigRef: {
      makeConsume: Goods[];
      /** In milliseconds. */
      forgeTime: number;
      levelReduceConsume: Goods[];
      levelReduceTime: number;
      /**
       * Possible special attributes of a piece for attack or for defence: the first attribute comes from list 1, the
       * second from list 2.
       */
      atkPropList1: { refId: number; name: string }[];
      atkPropList2: { refId: number; name: string }[];
      defPropList1: { refId: number; name: string }[];
      defPropList2: { refId: number; name: string }[];
    };
  }

  interface RefRows {
    compomentRef: GoodsRow & {
      /** Slot, from 1 to 6. */
      type: number;
      order: number;
      grade: number;
      /** Refund for splitting it. */
      price: Goods[];
      /** For the server: average attributes of such a piece. */
      effect: AttributeEffect[];
      /** Number of special attributes, and the average value of each. */
      special: { count: number; value: number };
    };
    compomentOrderRef: { refId: number; name: string };
    compomentLevelRef: {
      id: number;
      needGoods: Goods[];
      /** In seconds. */
      needTime: number;
      /** Number of pieces that can be forged at once. */
      makeTimes: number;
      /** Probability of each quality, in ten-thousandths. */
      ratio: Record<number, number>[];
      dropReward: Goods[];
    };
    /** `reward` is paid when the level is reached. */
    compomentAssistLevelRef: { id: number; needExp: number; reward: Goods[] };
    compomentOfficialRef: {
      id: number;
      icon: string;
      taskRefId: number[];
      stageRefId: number;
      monsterRefIds: number[];
    };
  }
}

export const rules: TableRules = {
  compomentRef: { refersTo: { order: 'compomentOrderRef' } },
  compomentOfficialRef: {
    refersTo: { taskRefId: 'taskRef_57', stageRefId: 'stage', monsterRefIds: 'monsterRef' },
  },
};
