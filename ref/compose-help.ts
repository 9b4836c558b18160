import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { helpText } from './shared/help-text';

/** Help texts of the workshop for recipes without a feature of their own. */
export default {
  systemDescRef: [
    helpText(
      NormalInfoType.zhuangbeihecheng,
      '装备锻造',
      '三件同品质的装备可锻造成一件更高品质的装备。',
      '已穿戴的装备不会被消耗。',
      '一键锻造会将该部位所有未穿戴的装备逐级锻造。',
    ),
    helpText(
      NormalInfoType.immortalsComposeRule,
      '神兵锻造',
      '集齐神兵的碎片，再加入玄铁之精，即可锻造神兵。',
      '锻造所得的神兵为一星，可在武将界面继续培养。',
    ),
  ],
} satisfies Tables;
