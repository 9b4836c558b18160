/*
 * Supplies the rows of the carnival for merged servers: its button, two items and two help texts.
 * Both items lead to the carnival, where one serves for draws and the other is spent in a shop.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';
import { festivalGoods } from './shared/festival-goods';
import { item } from './shared/goods';
import { helpText } from './shared/help-text';

const wayToCarnival = eCARD_FUNCTION_TYPE.mergeCarnival;
/**
 * Spread into both items, so a new destination has to be set just once.
 */
const wayThere = { goto: wayToCarnival, obtainMethod: [wayToCarnival] };

/**
 * The price of 45 rockets for fifty draws stands here only as help text and has to be kept in step
 * with the real price by hand.
 */
export default {
  functionActOpenRef: [eventButton('mergeCarnival', '合服', 350)],

  itemRef_2: [
    item(festivalGoods.rocket, '冲天焰火', 5, '两城合一，点一支焰火，天降奇珍。用不完的可留待下次。', {
      tips: '作用于:奇珍异宝',
      ...wayThere,
    }),
    item(festivalGoods.unityCoin, '同心币', 4, '两城同铸，可在合服商店换取货物。用不完的可留待下次。', {
      tips: '作用于:合服商店',
      ...wayThere,
    }),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.qizhenyibao,
      '奇珍异宝',
      '每次抽奖消耗一支冲天焰火，概率见公示。抽五十次，只需四十五支。',
      '选定心仪大奖后，幸运值积满时必得；更换心仪，幸运值仍会保留。',
      '累计抽奖达到次数，可另领奖励。',
      '冲天焰火可从签到与合服礼遇中获得，用不完的可留待下次。',
    ),
    helpText(
      NormalInfoType.hefujinbang,
      '合服金榜',
      '狂欢期间累计充值越多，名次越高。',
      '上榜须达到该名次所需的累充数额，无人达到的名次空缺。',
      '狂欢结束时按名次以邮件发放奖励。',
    ),
  ],
} satisfies Tables;
