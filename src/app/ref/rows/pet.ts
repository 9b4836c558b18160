import type { AttributeEffect, Goods, GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    magicCubeRef: GoodsRow & { sqicon: string; activeTaskList: string; skillName: string };
    magicCubeIllusionRef: GoodsRow & {
      /** 1 by tasks, 2 with `exp` of the mana. */
      activeType: number;
      activeTaskList: string;
      exp: number;
      /** So many days it lasts each time. Others last for ever. */
      days?: number;
    };
    magicCubeIllusionLevelRef: { id: number; level: number; basicEffect: AttributeEffect[]; cost: Goods[] };
    magicCubeLevelRef: {
      level: number;
      playerLevel: number;
      /** Each of the first goods is worth a point of experience. Empty at the highest level. */
      cost: Goods[];
      /** The experience that leads to the next level. */
      expCost: number;
      basicEffect: AttributeEffect[];
      /** What ten thousand points of experience add on the way to the next level. */
      oneExpGrowth: AttributeEffect[];
      magicCubeTimes: number;
    };
    magicCubeRefineRef: {
      level: number;
      cost: Goods[];
      magicCubeLevel: number;
      refineEffect: AttributeEffect[];
    };
    magicCubeSkillRef: { level: number; needLevel: number; cost: Goods[] };
    magicCubeSkillExtraEffectRef: {
      magicCubeRef: number;
      skillLevel: number;
      /** 1 is the beast's own skill. Others tell what a level adds to it. */
      type: number;
      skillRefId?: number;
      skillDesc: string;
    };
    magicCubeSoulRef: { level: number; effect: AttributeEffect[]; cost: Goods[] };
    magicCubeTaskRef: {
      refId: number;
      desc: string;
      finishCondition: { type: string; target: number; condition?: number };
      reward: Goods[];
      getAwayId: number;
    };
  }
}

export const rules: TableRules = {
  magicCubeIllusionLevelRef: { id: ['id', 'level'], refersTo: { id: 'magicCubeIllusionRef' } },
  magicCubeLevelRef: { id: ['level'] },
  magicCubeRefineRef: { id: ['level'] },
  magicCubeSkillRef: { id: ['level'] },
  magicCubeSkillExtraEffectRef: {
    id: ['magicCubeRef', 'skillLevel', 'type'],
    refersTo: { magicCubeRef: 'magicCubeRef', skillRefId: 'skillRef' },
  },
  magicCubeSoulRef: { id: ['level'] },
  magicCubeTaskRef: { refersTo: { getAwayId: 'functionOpenRef' } },
};
