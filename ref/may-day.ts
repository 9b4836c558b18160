/*
 * Supplies the rows of a festival: its button, two items and two help texts. Both items lead back
 * to the festival through the same function id.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';
import { festivalGoods } from './shared/festival-goods';
import { item } from './shared/goods';
import { helpText } from './shared/help-text';

const wayToFestival = eCARD_FUNCTION_TYPE.laodongguangrong2;
/**
 * Shared by both items, so that their shortcut and their source point to the same place.
 */
const wayThere = { goto: wayToFestival, obtainMethod: [wayToFestival] };

/**
 * The help texts quote numbers, such as 45 hooks for fifty draws, sixty tickets at most and seven
 * winners (1 + 2 + 4). They are plain text, so a change of the rules needs a change here too.
 */
export default {
  functionActOpenRef: [eventButton('laodongguangrong2', '田', 310)],

  itemRef_2: [
    item(festivalGoods.hook, '铁吊钩', 5, '挂上吊车，便有一箱好货升起。用不完的可留待下次佳节。', {
      tips: '作用于:勤劳致富',
      ...wayThere,
    }),
    item(festivalGoods.luckyTicket, '幸运券', 4, '投入锦鲤池，明日开奖。用不完的可留待下次佳节。', {
      tips: '作用于:幸运锦鲤',
      ...wayThere,
    }),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.qinlaozhifu,
      '勤劳致富',
      '每次抽奖消耗一只铁吊钩，概率见公示。抽五十次，只需四十五只。',
      '选定心仪大奖后，幸运值积满时必得；更换心仪，幸运值仍会保留。',
      '累计抽奖达到次数，可另领奖励。',
      '铁吊钩可从登录、礼包与累计充值中获得，用不完的可留待下次佳节。',
    ),
    helpText(
      NormalInfoType.xingyunjinli,
      '幸运锦鲤',
      '完成每日事项，幸运券自动到手。',
      '把幸运券投入锦鲤池，每张立即得一份小礼，并参与当日开奖。每届佳节最多投入六十张。',
      '次日零点开奖：一等奖一名，二等奖两名，三等奖四名。当日投得越多，中奖机会越大，每人只中一份。',
      '奖品以邮件送达，中奖的主公列于池上。',
    ),
  ],
} satisfies Tables;
