import type { AttributeEffect, Goods, GoodsRow } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    magicCubeRef: GoodsRow & { sqicon: string; activeTaskList: string; skillName: string };
    magicCubeIllusionRef: GoodsRow & {
      /** 1: unlocked by tasks, 2: unlocked with `exp` points of mana. */
      activeType: number;
      activeTaskList: string;
      exp: number;
      /** Duration in days. Default: permanent. */
      days?: number;
    };
    magicCubeIllusionLevelRef: { id: number; level: number; basicEffect: AttributeEffect[]; cost: Goods[] };
    magicCubeLevelRef: {
      level: number;
      playerLevel: number;
      /** Each unit of the first goods gives one point of experience. Empty at the maximum level. */
      cost: Goods[];
      /** Experience needed for the next level. */
      expCost: number;
      basicEffect: AttributeEffect[];
      /** Attributes for every ten thousand points of experience towards the next level. */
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
      /** 1: the beast's own skill. Others: additions at certain levels. */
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
