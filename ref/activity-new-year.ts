/*
 * Supplies the rows of the New Year fair: its button, the items that `fairItems` builds from
 * `fairGoods.newYear`, and its help page. Names, surprises and the function to open are particular
 * to this fair; the construction of the items is left to the shared helper.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';
import { fairGoods, fairItems } from './shared/fair-goods';
import { helpText } from './shared/help-text';

const { commonVoucher, rareVoucher, goldChest, shardsOf5Stars } = Item;

/**
 * `way` and the button must name the same function, so that the items point to the event that the
 * button opens.
 */
export default {
  functionActOpenRef: [eventButton('XIN_CHUN_HE_XI', '烟花', 280)],

  itemRef_2: fairItems(fairGoods.newYear, {
    way: eCARD_FUNCTION_TYPE.XIN_CHUN_HE_XI,
    name: '新春贺喜',
    coin: '新春红包',
    flour: '面粉',
    filling: '韭菜',
    treat: '饺子',
    surprises: [
      { refId: Currency.diamonds, number: 30 },
      { refId: commonVoucher, number: 2 },
      { refId: rareVoucher, number: 1 },
      { refId: goldChest, number: 2 },
      { refId: shardsOf5Stars, number: 3 },
    ],
  }),

  systemDescRef: [
    helpText(
      NormalInfoType.xinchunhexi,
      '新春贺喜',
      '佳节期间每日登录，累计天数可领新春贺礼。',
      '完成每日任务可得面粉与韭菜，用来包饺子；打开饺子，可得红包或其他惊喜。',
      '新春红包可在新春小铺换取好礼，用不完的可留待下次佳节。',
      '佳节结束时已达成而未领取的奖励，将以邮件送达。',
    ),
  ],
} satisfies Tables;
