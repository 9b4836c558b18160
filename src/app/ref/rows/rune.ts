import type { AttributeEffect, Goods, GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    runeConfigRef: {
      lockOneConsume: Goods[];
      refineLuck: Record<number, { times: number; skillQuality: number }>;
    };
  }

  interface RefRows {
    runeRef: GoodsRow & {
      key: string;
      refineCost: Goods[];
      /** Number of attributes and skills, and the range of its skills' grades. */
      attributes: number;
      skills: number;
      skillGrades: [lowest: number, highest: number];
      /** Refund for splitting it. */
      split: Goods[];
      /** Descriptions of its possible attributes and skills. */
      possibleAttributes?: string;
      possibleSkills?: string;
    };
    runeLevelUpRef: {
      number: number;
      refId: number;
      cost: Goods[];
      desc: string;
      nameSuffix: string;
      effect: AttributeEffect[];
    };
    /** Possible attributes of runes, by order. */
    runePropertyRef: { refId: number; order: number; effect: AttributeEffect[]; dec: string };
    runeSkillRef: { skillId: number; score: number; level: number };
    /** Result and probability of composing `composeCostCount` runes of an order. */
    runeComposeRef: {
      costOrder: number;
      composeCostCount: number;
      /** In ten-thousandths. */
      successRate: number;
      levelLimit: number;
      cost: Goods[];
      targetItem: number;
    };
  }
}

export const rules: TableRules = {
  runeLevelUpRef: { id: ['number'], refersTo: { refId: 'runeRef' } },
  runeSkillRef: { id: ['skillId'], refersTo: { skillId: 'skillRef' } },
  runeComposeRef: { id: ['costOrder', 'composeCostCount'], refersTo: { targetItem: 'runeRef' } },
};
