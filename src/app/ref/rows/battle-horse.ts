import type { AttributeEffect, Goods, GoodsRow, RankReward } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    battleHorseConfigRef: {
      unlockBattleHorseSkillLevel: Record<number, number>;
      /** Costs by the number of locked skills. */
      lockBattleHorseSkillCost: Goods[][];
      awakeCost: Goods[];
      /** Quality and level of the skill that a player can choose for a training horse. */
      customizeSkill: { quality: number; level: number };
      /** Cultivation points that a bag of grain adds. */
      cultivateGood: Goods;
      /** Daily points for secret realms, and the cost of a visit by difficulty. */
      secretPoint: number;
      secretPointConsume: Record<number, number>;
      raidReward: RankReward[];
      unlockMonsterStar: number;
    };
  }

  interface RefRows {
    /** `quality` starts at 3 for purple. Horses of quality 6 can be awakened into quality 7. */
    battleHorseRef: GoodsRow & {
      quality: number;
      /** Exclusive skill of this horse. */
      skill: number;
      img: string;
      /** The awakened horse. */
      awakened?: number;
    };
    battleHorseLevelRef: {
      level: number;
      /** Experience needed from the previous level. */
      levelUpNeedExp: number;
      levelUpGoodRefId: number;
    };
    battleHorseQualityRef: {
      quality: number;
      /** Initial cultivation. Also the amount that the horse adds when it is consumed for another one. */
      cultivateVal: number;
      /** Maximum cultivation. */
      cultivateMax: number;
      baseProp: AttributeEffect[];
      levelUpProp: AttributeEffect[];
      cultivateUpProp: AttributeEffect[];
      /** Number of skills by minimum quality that the horse must learn to unlock its exclusive skill. */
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
