/*
 * Supplies the rows of the May Day fair: the button that opens it, the items that `fairItems`
 * builds from `fairGoods.mayDay`, and the help page. The `surprises` are the goods that the help
 * text promises from a treat besides the coin.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';
import { fairGoods, fairItems } from './shared/fair-goods';
import { helpText } from './shared/help-text';

const { refiningStone, luckyCharm, campaignChest, ascensionPill } = Item;

/**
 * The item names passed to `fairItems` recur as plain text in the help page, so renaming one means
 * editing both places.
 */
export default {
  functionActOpenRef: [eventButton('laodongguangrong', '劳动', 300)],

  itemRef_2: fairItems(fairGoods.mayDay, {
    way: eCARD_FUNCTION_TYPE.laodongguangrong,
    name: '劳动光荣',
    coin: '匠心锤',
    flour: '白面',
    filling: '鲜肉',
    treat: '肉包',
    surprises: [
      { refId: Currency.diamonds, number: 30 },
      { refId: refiningStone, number: 8 },
      { refId: luckyCharm, number: 1 },
      { refId: campaignChest, number: 2 },
      { refId: ascensionPill, number: 20 },
    ],
  }),

  systemDescRef: [
    helpText(
      NormalInfoType.laodongguangrong,
      '劳动光荣',
      '佳节期间每日登录，累计天数可领勤劳贺礼。',
      '完成每日任务可得白面与鲜肉，用来蒸包子；打开肉包，可得匠心锤或其他惊喜。',
      '匠心锤可在勤劳小铺换取好礼，用不完的可留待下次佳节。',
      '佳节期间累计充值，可另领勤劳累充之礼。',
      '佳节结束时已达成而未领取的奖励，将以邮件送达。',
    ),
  ],
} satisfies Tables;
