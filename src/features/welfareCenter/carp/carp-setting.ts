import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';

/** The goods that a setting of the weekend's carp names. */
export function carpSetting(key: 'carpDrawCost' | 'carpReward' | 'carpBoxPreview'): Goods[] {
  return DI.Ref.setting('weekendCarpConfigRef', key)!;
}
