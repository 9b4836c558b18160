/*
 * Types the ornaments that heroes wear, with the costs and attributes of improving them. A piece
 * is itself a goods row with extra fields, and its `type`, `star` and `quality` are the values by
 * which the other tables are keyed. Those tables hold no id of a single piece, so pieces that
 * agree in these values share their rows.
 */
import type { AttributeEffect, Goods, GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

interface OrnamentPartRow extends GoodsRow {
  /** Slot 1 to 4. */
  type: number;
  star: number;
  quality: number;
  precious: number;
  sameRefId: number;
  /** To become one of a higher level costs more. */
  sameLevel: number;
  suitRefId: number;
  suitTip: string;
  suitNameRefId: number;
  baseEffect: AttributeEffect[];
  refine: number;
  swap: number;
  isShow: number;
  underEffect?: string[];
  iconEffect?: string[];
}

declare module '../ref-rows' {
  interface Settings {
    decorationConfigRef: {
      strengthCostRefId: number;
      qualityRefineConsume: Record<number, Goods[]>;
      refineLockConsume: Record<number, Goods[]>;
      unlockMonsterStart: number;
    };
  }

  interface RefRows {
    decorationRef: OrnamentPartRow;
    decorationIntensifyRef: {
      type: number;
      star: number;
      quality: number;
      level: number;
      effect: AttributeEffect[];
      cost: Goods[];
    };
    decorationStarRef: { quality: number; star: number; cost: Goods[] };
    decorationSwapRef: { star: number; type: number; cost: Goods[] };
    /**
     * One suit has several rows, told apart by `star` and `number`, so `refId` alone doesn't find
     * one.
     */
    decorationSuitRef: {
      refId: number;
      star: number;
      number: number;
      effect: AttributeEffect[];
      skill: number;
      suitNameId: number;
    };
    decorationRefineRef: {
      refId: number;
      type: number;
      star: number;
      attributeType: number;
      incAttribute: number;
      weight: number;
      baseAttribute: AttributeEffect[];
      limitValue: AttributeEffect[];
    };
  }
}

/**
 * Intensifying needs all four fields: type 1, star 5, quality 4 at level 10 is one row, and level
 * 11 is the next.
 */
export const rules: TableRules = {
  decorationIntensifyRef: { id: ['type', 'star', 'quality', 'level'] },
  decorationStarRef: { id: ['quality', 'star'] },
  decorationSwapRef: { id: ['star', 'type'] },
  decorationSuitRef: { id: ['refId', 'star', 'number'], refersTo: { skill: 'skillRef' } },
};
