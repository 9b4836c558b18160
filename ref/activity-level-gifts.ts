import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { ITEM_EFFECT_TYPE } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';
import { item } from './shared/goods';

/** Using this card counts as a payment of one yuan. */
const card = 201500;

/** Number of cards for reaching each level. */
const levels: [level: number, cards: number][] = [
  [10, 1],
  [20, 2],
  [30, 3],
  [40, 5],
  [50, 10],
  [60, 15],
  [70, 20],
  [80, 30],
  [90, 50],
  [100, 100],
  [120, 200],
  [150, 500],
];
/** Daily number of cards after all levels are claimed. */
const everyDay = 3;

export default {
  functionActOpenRef: [eventButton('RED_GIFT', '满级红包', 140)],
  levelGiftRef: [...levels, [0, everyDay]].map(([level, number], index) => ({
    refId: index + 1,
    level,
    reward: [{ refId: card, number }],
  })),

  itemRef_2: [
    item(card, '真充卡', 5, '使用后视同充值一元，可得元宝与VIP经验。', {
      effectType: ITEM_EFFECT_TYPE.RECHARGE,
      obtainMethod: [eCARD_FUNCTION_TYPE.RED_GIFT],
    }),
  ],
} satisfies Tables;
