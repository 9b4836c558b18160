/*
 * Sets up the Dragon Boat festival: its event button, its two items and the help texts for opening
 * zongzi and betting on boats. Both items lead back to the festival through `wayThere`.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { boatGoods } from './shared/duanwu-goods';
import { eventButton } from './shared/event-button';
import { item } from './shared/goods';
import { helpText } from './shared/help-text';

const wayToFestival = eCARD_FUNCTION_TYPE.DuanWu;
/**
 * Spread into both items, so they share the target of `goto` and the same way of obtaining.
 */
const wayThere = { goto: wayToFestival, obtainMethod: [wayToFestival] };

/**
 * Figures in the texts, such as fifty zongzi for the price of forty-five, are plain strings and
 * must be edited by hand when the rules change.
 */
export default {
  functionActOpenRef: [eventButton('DuanWu', '粽', 320)],

  itemRef_2: [
    item(
      boatGoods.zongzi,
      '五彩粽',
      5,
      '五色丝线缠着的粽子，剥开一只，便知里面藏着什么。用不完的可留待下次佳节。',
      {
        tips: '作用于:食粽知味',
        ...wayThere,
      },
    ),
    item(280_041, '竞猜券', 4, '看好哪条龙舟，便为它助威。用不完的可留待下次佳节。', {
      tips: '作用于:龙舟竞渡',
      ...wayThere,
    }),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.shizongzhiwei,
      '食粽知味',
      '剥开一只五彩粽，可得一份奖励，概率见公示。五十只一起剥，只需四十五只。',
      '选定心仪大奖后，幸运值积满时必得；更换心仪，幸运值仍会保留。',
      '累计剥粽达到次数，可另领奖励。',
      '五彩粽可从登录、礼包与龙舟竞猜中获得，用不完的可留待下次佳节。',
    ),
    helpText(
      NormalInfoType.longzhoujingdu,
      '龙舟竞渡',
      '每晚九点，三条龙舟在江上竞渡。开赛前半分钟截止竞猜。',
      '完成每日任务可得竞猜券，一张起投，可投多条龙舟。',
      '所投龙舟夺得头名，每张券可得五彩粽与元宝；名列次、末，每张券可得突破丹。',
      '所得奖励在比赛结束后以邮件送达。',
    ),
  ],
} satisfies Tables;
