/*
 * Supplies the rows of a festival around one item, the sky lantern: the button, the item and the
 * help text for its draws.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';
import { festivalGoods } from './shared/festival-goods';
import { item } from './shared/goods';
import { helpText } from './shared/help-text';

/**
 * Serves as the item's shortcut and as its source.
 */
const wayToFestival = eCARD_FUNCTION_TYPE.midAutumn;

/**
 * The text promises fifty draws for 45 lanterns and luck that survives a change of the chosen
 * prize. It has to follow these rules when they change.
 */
export default {
  functionActOpenRef: [eventButton('midAutumn', '饼', 330)],

  itemRef_2: [
    item(festivalGoods.skyLantern, '天灯', 5, '写上心愿，放向明月。用不完的可留待下次佳节。', {
      tips: '作用于:祭月赏月',
      goto: wayToFestival,
      obtainMethod: [wayToFestival],
    }),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.jiyueshangyue,
      '祭月赏月',
      '放飞一盏天灯，可得一份奖励，概率见公示。一次放五十盏，只需四十五盏。',
      '选定心仪大奖后，幸运值积满时必得；更换心仪，幸运值仍会保留。',
      '累计放灯达到次数，可另领奖励。',
      '天灯可从签到、灯谜、礼包与累计充值中获得，用不完的可留待下次佳节。',
    ),
  ],
} satisfies Tables;
