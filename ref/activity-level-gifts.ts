import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { ITEM_EFFECT_TYPE } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';
import { item } from './shared/goods';

/** Counts as if a yuan had been paid. */
const card = 201500;

/** How many cards each level brings. */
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
/** What there is every day for who has had all of them. */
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
