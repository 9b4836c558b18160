/*
 * Adds the settings of this mode to `Settings` and its reward tables, by damage and by rank, to
 * `RefRows`.
 */
import type { Goods } from '../row-shapes';

declare module '../ref-rows' {
  interface Settings {
    qiQinQiZongConfigRef: {
      freeTimes: number;
      bossSkill: number[];
      eliteSkill: number[];
      attackReward: Goods[];
    };
  }

  interface RefRows {
    /**
     * `side-modes.ts` declares this table and the next one too. TypeScript accepts repeated
     * members only with identical types, so change both places together.
     */
    qiQinQiZongDamageRewardRef: { damageMin: number; damageMax: number; reward: Goods[] };
    qiQinQiZongRankRewardRef: { rangeMin: number; rangeMax: number; reward: Goods[] };
  }
}
