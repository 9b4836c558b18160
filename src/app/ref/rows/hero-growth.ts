import type { AwakeningStar, Brightness } from '#app/game/hero/awakening/fate-stars';
import type { Goods, HeroStuff } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    monsterAwakeConfigRef: {
      stars: AwakeningStar[];
      /** The levels at which a star has one more of its further attributes. */
      extraLevels: number[];
      brightness: Brightness[];
      /** Each lock costs as much once more. */
      washCost: Goods;
      /** How many heroes of his own camp each level takes. */
      stuff: HeroStuff[];
      unlockMonsterStar: number;
    };
  }

  interface RefRows {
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
    /** What a hero learns when his stars have so many levels together. */
    monsterAwakeStarSkillRef: { level: number; skillId: number };
  }
}

export const rules: TableRules = {
  monsterExpRef: { id: ['monsterLevel'] },
  monsterRankRef: { id: ['monsterRefId', 'rankRefId'], refersTo: { monsterRefId: 'monsterRef' } },
  monsterStarRef: { id: ['monsterRefId', 'star'], refersTo: { monsterRefId: 'monsterRef' } },
  monsterStarRankLimitRef: { id: ['monsterStarRefId'] },
  monsterStarStuffRef: { id: ['monsterRefId', 'star'], refersTo: { monsterRefId: 'monsterRef' } },
  monsterTalentSiteRef: { id: ['monsterRefId', 'site'], refersTo: { monsterRefId: 'monsterRef' } },
  monsterAwakeStarSkillRef: { id: ['level'], refersTo: { skillId: 'skillRef' } },
  monsterTalentLevelRef: { id: ['site', 'level'] },
};
