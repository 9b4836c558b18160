import type { Goods, SettingRow } from '../row-shapes';

declare module '../ref-rows' {
  interface RefRows {
    taskConfigRef: SettingRow;
    taskBoilWineHeroRechargeRef: { id: number; value: number; reward: Goods[]; rewardDesc: string };
    taskBoilWineHeroRewardRef: { id: number; value: number; reward: Goods[] };
  }
}
