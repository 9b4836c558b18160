import type { AttributeEffect, GoodsRow, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    battleHorseRef: GoodsRow & { quality: number; skill: number; img: string };
    battleHorseLevelRef: { level: number; levelUpNeedExp: number; levelUpGoodRefId: number };
    battleHorseQualityRef: {
      quality: number;
      cultivateVal: number;
      baseProp: AttributeEffect[];
      levelUpProp: AttributeEffect[];
      cultivateUpProp: AttributeEffect[];
      /** How many horses of each quality open the horse's own skill. */
      unlockExclusiveSkillCondition: Record<number, number>;
    };
    battleHorseAttachedSkillRef: { refId: number; skill: number; quality: number; level: number };
    battleHorseConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  battleHorseRef: { refersTo: { skill: 'skillRef' } },
  battleHorseLevelRef: { id: ['level'], refersTo: { levelUpGoodRefId: 'goods' } },
  battleHorseQualityRef: { id: ['quality'] },
  battleHorseAttachedSkillRef: { refersTo: { skill: 'skillRef' } },
};
