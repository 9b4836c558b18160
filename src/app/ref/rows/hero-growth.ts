/*
 * Types the data for raising heroes: levels, ranks, stars, talents and awakening. Some tables are
 * kept per hero and have `monsterRefId` in their key, which must be an id of `monsterRef`. Others
 * are shared by all heroes and keyed by level or site alone, so a change there affects every hero.
 */
import type { AwakeningStar, Brightness } from '#app/game/hero/awakening/fate-stars';
import type { Goods, HeroStuff } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    /**
     * Locks multiply the price of a wash: with two locked attributes, a `washCost` of 100 becomes
     * 100 + 2 × 100 = 300.
     */
    monsterAwakeConfigRef: {
      stars: AwakeningStar[];
      /** Levels that each add another extra attribute to a star. */
      extraLevels: number[];
      brightness: Brightness[];
      /** Price without locked attributes. Each lock adds it once more. */
      washCost: Goods;
      /** Heroes of his own camp that each level consumes. */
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
    /**
     * Heroes and goods are consumed separately: `mainStuff` and `stuff` describe heroes, `cost`
     * describes goods.
     */
    monsterStarStuffRef: {
      monsterRefId: number;
      star: number;
      mainStuff: HeroStuff[];
      stuff: HeroStuff[];
      cost: Goods[];
    };
    /**
     * The talents of a site differ by hero, but what a level of that site consumes doesn't:
     * `monsterTalentLevelRef` has no hero in its key.
     */
    monsterTalentSiteRef: { monsterRefId: number; site: number; star: number; talent: number[][] };
    monsterTalentLevelRef: { site: number; level: number; consume: Goods[] };
    /** Skill that a hero learns at this total level of his stars. */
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
