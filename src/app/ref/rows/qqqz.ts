import type { Goods, SettingRow } from '../row-shapes';

declare module '../ref-rows' {
  interface RefRows {
    qiQinQiZongConfigRef: SettingRow;
    qiQinQiZongDamageRewardRef: { damageMin: number; damageMax: number; reward: Goods[] };
    qiQinQiZongRankRewardRef: { rangeMin: number; rangeMax: number; reward: Goods[] };
  }
}
