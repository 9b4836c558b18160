import type { AttributeEffect, Goods, GoodsRow, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    runeRef: GoodsRow & {
      key: string;
      refineCost: Goods[];
      /** What it may turn out to have. */
      possibleAttributes?: string;
      possibleSkills?: string;
    };
    runeLevelUpRef: { number: number; refId: number; cost: Goods[]; desc: string; nameSuffix: string };
    runePropertyRef: { refId: number; effect: AttributeEffect[]; dec: string };
    runeSkillRef: { skillId: number; score: number; level: number };
    runeConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  runeLevelUpRef: { id: ['number'], refersTo: { refId: 'runeRef' } },
  runeSkillRef: { id: ['skillId'], refersTo: { skillId: 'skillRef' } },
};
