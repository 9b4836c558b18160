/*
 * Types the settings and tables of gemstones. Their skills are ids of `skillRef`, while costs and
 * rewards are lists of goods. The settings for a class are found by a key that ends in its number,
 * such as `allLvPropType2` for class 2.
 */
import type { AttributeEffect, Goods, GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    gemstoneConfigRef: {
      monsterTypeIcons: Record<number, string>;
      monsterTypeTitles: Record<number, string>;
      /** Attributes that a class can gain from its levels, in display order. */
      [ofClass: `allLvPropType${number}`]: AttributeEffect[];
      /**
       * A `Record` doesn't tell which numbers are present: looking up one that the data lacks
       * gives undefined, though the type says `Goods[]`.
       */
      changeCost: Record<number, Goods[]>;
      resettingCost: Goods[];
      recastingCost: Goods[][];
      composeNumber: number;
      composeCost: Record<number, Goods[]>;
      refineCost: Record<number, Goods[]>;
      resolveReward: Record<number, Goods[]>;
      unlockMonsterStart: number;
      unlockRoleLevel: number;
    };
  }

  interface RefRows {
    gemstoneRef: GoodsRow & {
      gemstoneName: string;
      level: number;
      gemstoneType: number;
      subType: number;
      type: number;
      extraEffect: AttributeEffect[];
    };
    gemstoneSystemRef: {
      type: number;
      level: number;
      number: number;
      cost: Goods[];
      extraEffect: AttributeEffect[];
    };
    gemstoneAttributeRef: {
      refId: number;
      request: number;
      extraEffect: AttributeEffect[];
      skillRefId: number;
    };
    gemstoneConditionRef: { refId: number; condition: Record<number, number> };
  }
}

/**
 * `gemstoneRef` and `gemstoneConditionRef` are keyed by `refId` and refer to no other table here,
 * so they need no entry.
 */
export const rules: TableRules = {
  gemstoneSystemRef: { id: ['type', 'level'] },
  gemstoneAttributeRef: { refersTo: { skillRefId: 'skillRef' } },
};
