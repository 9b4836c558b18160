/*
 * Types hero skins and their levels. A level row leads to its skin by `refId`, and the skin leads
 * to its hero by `monsterRefId`.
 */
import type { AttributeEffect, Bone, Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    skinRef: {
      refId: number;
      /** The hero that it belongs to. */
      monsterRefId: number;
      name: string;
      icon: string;
      desc: string;
      /** Index of its frame, from 0. */
      precious: number;
      aniUrl: string;
      bustUrl: string;
      /**
       * Both bones may be absent, so code that draws a skin must allow for undefined.
       */
      bone?: Bone;
      bone2?: Bone;
      obtainMethod?: number[];
      obtainMethodItem?: number[];
    };
    skinLevelRef: {
      refId: number;
      level: number;
      levelUpConsume: Goods[];
      levelUpOtherConsume: Goods[];
      effect: AttributeEffect[];
      onEffect: AttributeEffect[];
    };
  }
}

export const rules: TableRules = {
  skinRef: { refersTo: { monsterRefId: 'monsterRef' } },
  skinLevelRef: { id: ['refId', 'level'], refersTo: { refId: 'skinRef' } },
};
