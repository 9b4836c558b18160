/*
 * Merges the `taskConfigRef` settings into `Settings`, and two tables that pair a `value` with a
 * reward into `RefRows`. Only the recharge table has a description.
 */
import type { Goods } from '../row-shapes';

declare module '../ref-rows' {
  interface Settings {
    taskConfigRef: {
      /** Hero, level and stars in one text. */
      showHero: string;
      weiWuRewards: Goods[];
      boilWineHeroOpenDay: number;
      boilWineHeroPeriod: number;
    };
  }

  interface RefRows {
    taskBoilWineHeroRechargeRef: { id: number; value: number; reward: Goods[]; rewardDesc: string };
    taskBoilWineHeroRewardRef: { id: number; value: number; reward: Goods[] };
  }
}
