import type { AttributeEffect, Goods, GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    compomentConfigRef: {
      makeConsume: Goods[];
      /** Milliseconds. */
      forgeTime: number;
      levelReduceConsume: Goods[];
      levelReduceTime: number;
      /**
       * A piece with special attributes is made for attack or for defence: the first comes from the first list of its
       * kind, the second from the second.
       */
      atkPropList1: { refId: number; name: string }[];
      atkPropList2: { refId: number; name: string }[];
      defPropList1: { refId: number; name: string }[];
      defPropList2: { refId: number; name: string }[];
    };
  }

  interface RefRows {
    compomentRef: GoodsRow & {
      /** The place where it is worn, from 1 to 6. */
      type: number;
      order: number;
      grade: number;
      /** What is left of it when it is split. */
      price: Goods[];
      /** For the server: what a piece of this kind gives on average. */
      effect: AttributeEffect[];
      /** So many special attributes come on top, each of about this value. */
      special: { count: number; value: number };
    };
    compomentOrderRef: { refId: number; name: string };
    compomentLevelRef: {
      id: number;
      needGoods: Goods[];
      /** Seconds. */
      needTime: number;
      /** So many pieces can be forged at once. */
      makeTimes: number;
      /** How likely each quality is, in hundredths of a percent. */
      ratio: Record<number, number>[];
      dropReward: Goods[];
    };
    /** The reward comes with the level. */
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
