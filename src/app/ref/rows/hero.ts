import type { AttributeEffect, Bone, Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

interface HeroRow {
  refId: number;
  /** May begin with a title: 神·赵云. */
  name: string;
  desc: string;
  /** 1 魏, 2 蜀, 3 吴, 4 神, 5 魔, 6 魂. */
  camp: number;
  /** Class: a `type` of `monsterJobRef`. */
  type: number;
  initialStar: number;
  icon: string;
  bustUrl: string;
  cardUrl: string;
  backUrl: string;
  bone?: Bone;
  level?: number;
  /**
   * Attributes at level 1 without stars and ranks, all as `incValue`. Amounts grow with the hero, percentages don't.
   */
  baseEffect: AttributeEffect[];
  /** Skill ids by slot and level. Slot 0 is the basic attack. */
  skill: number[][];
}

declare module '../ref-rows' {
  interface Settings {
    monsterConfigRef: {
      monsterHasReward: Goods[];
      displaceTemple1: number[];
      displaceTemple2: number[];
      regenerateConsume: Goods[];
      starStuffReturn: { refId: number; star: number }[];
    };
  }

  interface RefRows {
    monsterRef: HeroRow;
    campBgRef: { camp: number; campHeroBg: string };
    monsterJobRef: { type: number; icon: string; desc: string };
    /** Appearance of a unit in battle. `id` is that of its model, usually a hero's. */
    monsterScaleRef: {
      id: number;
      name: string;
      /** Package of the animated unit. */
      aniUrl: string;
      scale: number;
      atkEffect?: string;
      hitEffect?: string;
      soundSay?: string[];
    };
  }
}

export const rules: TableRules = {
  monsterRef: { refersTo: { camp: 'campBgRef', type: 'monsterJobRef', skill: 'skillRef' } },
  campBgRef: { id: ['camp'] },
  monsterJobRef: { id: ['type'] },
};
