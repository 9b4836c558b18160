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
      /** How many attributes and skills it has, and from which grade to which its skills are. */
      attributes: number;
      skills: number;
      skillGrades: [lowest: number, highest: number];
      /** What taking it apart gives. */
      split: Goods[];
      /** What it may turn out to have. */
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
    /** Attributes that runes of an order may have. */
    runePropertyRef: { refId: number; order: number; effect: AttributeEffect[]; dec: string };
    runeSkillRef: { skillId: number; score: number; level: number };
    /** What so many runes of an order make, and how likely. */
    runeComposeRef: {
      costOrder: number;
      composeCostCount: number;
      /** In hundredths of a percent. */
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
