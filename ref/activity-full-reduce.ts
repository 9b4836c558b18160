/*
 * Holds only the help text for the discount, a title and three lines; no discount is calculated
 * here.
 */
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { helpText } from './shared/help-text';

export default {
  systemDescRef: [
    helpText(
      NormalInfoType.yuanbaomanjian,
      '元宝满减',
      '选取多件商品一并结算，合计元宝越多，减免越多。',
      '满减只取所达到的最高一档，不与其他档位叠加。',
      '活动期间每件商品限购一次，至多结算三次。',
    ),
  ],
} satisfies Tables;
