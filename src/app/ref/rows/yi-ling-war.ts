/*
 * Types the chapters, stages, star conditions and star rewards of one campaign, along with its
 * limits on battles. Chapters tie the tables together: stages and rewards both name theirs.
 */
import type { Goods } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    yiLingConfigRef: {
      battleNumber: number;
      buyNumber: number;
    };
  }

  interface RefRows {
    yiLingChapterRef: { refId: number; desc: string; bg: string };
    /**
     * `refId` is also the id of the stage to fight, so it cannot be numbered freely.
     */
    yiLingRef: {
      refId: number;
      chapter: number;
      desc: string;
      power: number;
      /**
       * `number` can be missing, so test for it before comparing.
       */
      starCondition: { type: number; number?: number }[];
      firstReward: Goods[];
      afterReward: Goods[];
    };
    yiLingConditionRef: { refId: number; key: string; desc: string };
    yiLingRewardRef: { chapter: number; star: number; reward: Goods[] };
  }
}

/**
 * A chapter may have several rewards, such as for 10 and 20 stars, so only chapter and star
 * together identify one.
 */
export const rules: TableRules = {
  yiLingRef: { refersTo: { refId: 'stage', chapter: 'yiLingChapterRef' } },
  yiLingRewardRef: { id: ['chapter', 'star'], refersTo: { chapter: 'yiLingChapterRef' } },
};
