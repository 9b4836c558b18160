/*
 * Supplies the rows of the spring outing fair: its button, the items that `fairItems` builds from
 * `fairGoods.sweepingDay`, and its help page. The surprises lean towards beast goods, and each
 * entry pairs an item with the amount given.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';
import { fairGoods, fairItems } from './shared/fair-goods';
import { helpText } from './shared/help-text';

const { beastPill, beastBook, ascensionPill, experienceChest } = Item;

/**
 * The help text names the flour, filling, treat and coin again in its own sentences, so keep them
 * in step with the names given here.
 */
export default {
  functionActOpenRef: [eventButton('qingmingtaqing', '花', 290)],

  itemRef_2: fairItems(fairGoods.sweepingDay, {
    way: eCARD_FUNCTION_TYPE.qingmingtaqing,
    name: '清明踏青',
    coin: '纸鸢',
    flour: '糯米',
    filling: '艾草',
    treat: '青团',
    surprises: [
      { refId: Currency.diamonds, number: 30 },
      { refId: beastPill, number: 8 },
      { refId: beastBook, number: 2 },
      { refId: ascensionPill, number: 20 },
      { refId: experienceChest, number: 2 },
    ],
  }),

  systemDescRef: [
    helpText(
      NormalInfoType.qingmingtaqing,
      '清明踏青',
      '佳节期间每日登录，累计天数可领踏青贺礼。',
      '完成每日任务可得糯米与艾草，用来做青团；打开青团，可得纸鸢或其他惊喜。',
      '纸鸢可在踏青小铺换取好礼，用不完的可留待下次佳节。',
      '佳节期间累计充值，可另领踏青累充之礼。',
      '佳节结束时已达成而未领取的奖励，将以邮件送达。',
    ),
  ],
} satisfies Tables;
