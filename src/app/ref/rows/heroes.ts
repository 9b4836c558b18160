import type { AttributeEffect, Bone, Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

interface HeroRow {
  refId: number;
  /** A title may stand before it: 神·赵云. */
  name: string;
  desc: string;
  /** 1 魏, 2 蜀, 3 吴, 4 神, 5 魔, 6 魂. */
  camp: number;
  /** His class: a `type` of `monsterJobRef`. */
  type: number;
  initialStar: number;
  icon: string;
  bustUrl: string;
  cardUrl: string;
  backUrl: string;
  bone?: Bone;
  level?: number;
  /** His attributes at level 1 without stars and ranks, all as `incValue`. Amounts grow with him, percentages don't. */
  baseEffect: AttributeEffect[];
  /** For each skill slot the skill's id at every level. Slot 0 is the common attack. */
  skill: number[][];
}

/** Heroes that are used up. */
export interface HeroStuff {
  star: number;
  number: number;
  /** -1 the hero himself, -2 the hero named by `monsterRefId`, 0 any camp. */
  camp?: number;
  campList?: number[];
  monsterRefId?: number;
}

declare module '../ref-rows' {
  interface RefRows {
    monsterRef: HeroRow;
    campBgRef: { camp: number; campHeroBg: string };
    /** What every hero of a team gains when so many of one camp stand in it. */
    campRestraintRef: { number: number; effect: AttributeEffect[] };
    monsterJobRef: { type: number; icon: string; desc: string };
    /** How a unit looks in battle. Its id is that of its model, mostly a hero's. */
    monsterScaleRef: {
      id: number;
      name: string;
      /** The package of its moving body. */
      aniUrl: string;
      scale: number;
      atkEffect?: string;
      hitEffect?: string;
      soundSay?: string[];
    };
    monsterExpRef: { monsterLevel: number; cost: Goods[] };
    monsterRankRef: {
      monsterRefId: number;
      rankRefId: number;
      maxLevel: number;
      cost: Goods[];
      openSkill: number;
    };
    monsterStarRef: { monsterRefId: number; star: number; modelOrder: number; headOrder: number };
    monsterStarRankLimitRef: {
      monsterStarRefId: number;
      levelMax: number;
      rankMax: number;
      skillLevel: number[];
      desc: string;
    };
    monsterStarStuffRef: {
      monsterRefId: number;
      star: number;
      mainStuff: HeroStuff[];
      stuff: HeroStuff[];
      cost: Goods[];
    };
    monsterTalentSiteRef: { monsterRefId: number; site: number; star: number; talent: number[][] };
    monsterTalentLevelRef: { site: number; level: number; consume: Goods[] };
    monsterFetterRef: { monsterRefId: number; star: number; type: number; relate: number[] };
    monsterFetterStarRef: { star: number; type: number; effect: AttributeEffect[] };
    monsterFallStarRef: { star: number; camp: number; fallStarConsume: Goods[] };
    monsterDisplaceFallRef: { star: number; displaceMainNum: number; displaceConsume: Goods[] };
    monsterCardSplitRef: { itemId: number; split: Goods[] };
    collectRef: { monsterRefId: number; star: number; level: number };
    recommendSquadRef: { refId: number; name: string; desc: string; squad: number[] };
    reliefRef: { job: number; rank: number; effect: AttributeEffect[] };
    skinRef: {
      refId: number;
      /** Whose look it is. */
      monsterRefId: number;
      name: string;
      icon: string;
      desc: string;
      precious: number;
      aniUrl: string;
      bustUrl: string;
      bone?: Bone;
      bone2?: Bone;
      obtainMethod?: number[];
      obtainMethodItem?: number[];
    };
    skinLevelRef: {
      refId: number;
      level: number;
      levelUpConsume: Goods[];
      levelUpOtherConsume: Goods[];
      effect: AttributeEffect[];
      onEffect: AttributeEffect[];
    };
    strongerRef: { refId: number; icon: string; name: string; desc: string; getAwayId: number };
    strongerResFromRef: { type: number; icon: string; name: string; desc: string };
    strongerResChildFromRef: { typei: number; name: string; desc: string; getAwayId: number[] };
  }
}

export const rules: TableRules = {
  monsterRef: { refersTo: { camp: 'campBgRef', type: 'monsterJobRef', skill: 'skillRef' } },
  campBgRef: { id: ['camp'] },
  campRestraintRef: { id: ['number'] },
  monsterJobRef: { id: ['type'] },
  monsterExpRef: { id: ['monsterLevel'] },
  monsterRankRef: { id: ['monsterRefId', 'rankRefId'], refersTo: { monsterRefId: 'monsterRef' } },
  monsterStarRef: { id: ['monsterRefId', 'star'], refersTo: { monsterRefId: 'monsterRef' } },
  monsterStarRankLimitRef: { id: ['monsterStarRefId'] },
  monsterStarStuffRef: { id: ['monsterRefId', 'star'], refersTo: { monsterRefId: 'monsterRef' } },
  monsterTalentSiteRef: { id: ['monsterRefId', 'site'], refersTo: { monsterRefId: 'monsterRef' } },
  monsterTalentLevelRef: { id: ['site', 'level'] },
  monsterFetterRef: { id: ['monsterRefId', 'star'], refersTo: { monsterRefId: 'monsterRef' } },
  monsterFetterStarRef: { id: ['star', 'type'] },
  monsterFallStarRef: { id: ['star', 'camp'] },
  monsterDisplaceFallRef: { id: ['star'] },
  monsterCardSplitRef: { id: ['itemId'], refersTo: { itemId: 'goods' } },
  collectRef: { id: ['monsterRefId', 'star'], refersTo: { monsterRefId: 'monsterRef' } },
  recommendSquadRef: { refersTo: { squad: 'monsterRef' } },
  reliefRef: { id: ['job', 'rank'], refersTo: { job: 'monsterJobRef' } },
  skinRef: { refersTo: { monsterRefId: 'monsterRef' } },
  skinLevelRef: { id: ['refId', 'level'], refersTo: { refId: 'skinRef' } },
  strongerRef: { refersTo: { getAwayId: 'getAwayRef' } },
  strongerResFromRef: { id: ['type'] },
  strongerResChildFromRef: {
    id: ['typei', 'name'],
    refersTo: { typei: 'strongerResFromRef', getAwayId: 'getAwayRef' },
  },
};
