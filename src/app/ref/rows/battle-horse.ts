import type { AttributeEffect, GoodsRow, SettingRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    /** Horses count their qualities from 3 for purple on; 6 can be awakened, 7 has been. */
    battleHorseRef: GoodsRow & {
      quality: number;
      /** The skill that only this horse has. */
      skill: number;
      img: string;
      /** What it becomes when it awakes. */
      awakened?: number;
    };
    battleHorseLevelRef: {
      level: number;
      /** From the level before it on. */
      levelUpNeedExp: number;
      levelUpGoodRefId: number;
    };
    battleHorseQualityRef: {
      quality: number;
      /** What a horse has from the start, and gives when it is used up for another one. */
      cultivateVal: number;
      /** It can be cultivated up to here. */
      cultivateMax: number;
      baseProp: AttributeEffect[];
      levelUpProp: AttributeEffect[];
      cultivateUpProp: AttributeEffect[];
      /** How many skills of at least a quality the horse has to learn before its own one counts. */
      unlockExclusiveSkillCondition: Record<number, number>;
    };
    battleHorseAttachedSkillRef: { refId: number; skill: number; quality: number; level: number };
    battleHorseConfigRef: SettingRow;
  }
}

export const rules: TableRules = {
  battleHorseRef: { refersTo: { skill: 'skillRef', awakened: 'battleHorseRef' } },
  battleHorseLevelRef: { id: ['level'], refersTo: { levelUpGoodRefId: 'goods' } },
  battleHorseQualityRef: { id: ['quality'] },
  battleHorseAttachedSkillRef: { refersTo: { skill: 'skillRef' } },
};
