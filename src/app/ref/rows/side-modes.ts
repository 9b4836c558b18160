/*
 * Collects the row types of several smaller modes in `RefRows`, grouped by mode. `rules` links
 * them to tables declared elsewhere, such as heroes, skills and stages, and names the key columns
 * where a row has no id of its own.
 */
import type { Goods, RankReward } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface RefRows {
    threeWarMainRef: {
      order: number;
      key: string;
      bgImg: string;
      desc: string;
      /**
       * `refId` is optional, so an entry may lack it; unlike the other rewards here, these are not
       * `Goods`.
       */
      reward: { refId?: number }[];
      functionId: number;
    };
    elementPlaneRef: {
      refId: number;
      name: string;
      explain: string;
      /**
       * Refers to `monsterRef`, while the list `skillId` refers to `skillRef`.
       */
      monsterRefId: number;
      bgName: string;
      flagName: string;
      skillId: number[];
      /** The days on which it is open, Monday 1 to Sunday 7, joined by commas. */
      weekDays: string;
      dec: string;
    };
    /**
     * The stage comes from the specific table `stageRef_62`, whereas `yiLingRef` refers to the
     * general `stage`.
     */
    tianMingHunDianRef: { refId: number; heroId: number; stageRefId: number };

    xuzhouBattleEventRef: { id: number; key: string; type: number; icon: string };
    xuzhouBattleQuestionRef: {
      refId: number;
      question: string;
      /**
       * Texts of the options by their key. `answer` is a list, so code must not assume a single
       * entry.
       */
      option: Record<string, string>;
      answer: string[];
      reward: Goods[];
    };
    xuzhouBattleRankRef: RankReward;

    yiLingChapterRef: { refId: number; desc: string; bg: string };
    yiLingRef: {
      /**
       * Also the id of the stage itself, so a new row needs a stage with the same id.
       */
      refId: number;
      chapter: number;
      desc: string;
      power: number;
      /**
       * `number` is missing for conditions that need no amount.
       */
      starCondition: { type: number; number?: number }[];
      firstReward: Goods[];
      afterReward: Goods[];
    };
    yiLingConditionRef: { refId: number; key: string; desc: string };
    /**
     * Keyed by chapter and star: chapter 3 can have one row for 5 stars and another for 10, but
     * not two for 5.
     */
    yiLingRewardRef: { chapter: number; star: number; reward: Goods[] };

    /**
     * Has to keep the same type as its declaration in `qqqz.ts`, like the next table, because both
     * merge into one interface.
     */
    qiQinQiZongDamageRewardRef: { damageMin: number; damageMax: number; reward: Goods[] };
    qiQinQiZongRankRewardRef: { rangeMin: number; rangeMax: number; reward: Goods[] };
  }
}

export const rules: TableRules = {
  threeWarMainRef: { refersTo: { functionId: 'functionOpenRef' } },
  elementPlaneRef: { refersTo: { monsterRefId: 'monsterRef', skillId: 'skillRef' } },
  tianMingHunDianRef: { refersTo: { heroId: 'monsterRef', stageRefId: 'stageRef_62' } },
  yiLingRef: { refersTo: { refId: 'stage', chapter: 'yiLingChapterRef' } },
  yiLingRewardRef: { id: ['chapter', 'star'], refersTo: { chapter: 'yiLingChapterRef' } },
};
