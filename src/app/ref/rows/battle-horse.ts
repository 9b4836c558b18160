import type { AttributeEffect, Goods, GoodsRow, RankReward } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    battleHorseConfigRef: {
      unlockBattleHorseSkillLevel: Record<number, number>;
      /** By the number of skills that are kept. */
      lockBattleHorseSkillCost: Goods[][];
      awakeCost: Goods[];
      /** What a horse can bring that is to hand it on. */
      customizeSkill: { quality: number; level: number };
      /** What a bag of grain adds to a horse's cultivation. */
      cultivateGood: Goods;
      /** For each day, and what each valley takes. */
      secretPoint: number;
      secretPointConsume: Record<number, number>;
      raidReward: RankReward[];
      unlockMonsterStar: number;
    };
  }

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
  }
}

export const rules: TableRules = {
  battleHorseRef: { refersTo: { skill: 'skillRef', awakened: 'battleHorseRef' } },
  battleHorseLevelRef: { id: ['level'], refersTo: { levelUpGoodRefId: 'goods' } },
  battleHorseQualityRef: { id: ['quality'] },
  battleHorseAttachedSkillRef: { refersTo: { skill: 'skillRef' } },
};
