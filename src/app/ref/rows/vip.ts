/*
 * Types the VIP levels, the privileges and the system effects that both can grant through
 * `effect`.
 */
import type { Goods, SystemEffect } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    systemEffectRef: { type: number; key: string; name: string; isRatio?: number };
    vipLevelRef: {
      id: number;
      name: string;
      vipScore: number;
      effect: SystemEffect[];
      vipGiftReward: Goods[];
      /** Three parts separated by "_". The last is the price without discount. */
      vipGiftPrice: string;
      /**
       * A list of goods to pay, whereas `vipGiftPrice` is text to split: "a_b_30" gives 30 as the
       * last part.
       */
      vipGiftRealPrice: Goods[];
      dec: string;
      tishenDesc?: Record<string, string>;
      privilegeCardReward?: Record<string, Goods[]>;
    };
    /**
     * Also declared in `trade.ts`; the two types must stay identical to compile.
     */
    privilegeRef: { refId: number; name: string; preRefId?: number; effect: SystemEffect[] };
  }
}

/**
 * Without this entry, `systemEffectRef` would be identified by `key`, its only default column.
 */
export const rules: TableRules = {
  systemEffectRef: { id: ['type'] },
  privilegeRef: { refersTo: { preRefId: 'privilegeRef' } },
};
