import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, ITEM_TYPE } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { fromFragments } from './shared/fragments';
import { item } from './shared/goods';
import { daily, fromLevel, itemShop, wareRow } from './shared/wares';
import { combs, flowers, pavilionLevel, pendants, portraits, scores } from './shared/wife-goods';

const pavilion = eCARD_FUNCTION_TYPE.ningxiangge;
const shop = eCARD_FUNCTION_TYPE.mainShop;
const origin = { goto: pavilion, obtainMethod: [shop] };

const { gold, diamonds } = Currency;
/** 马云禄. */
const rider = 1_600_006;
const piecesOfPicture = 50;

const wares: [name: string, refId: number, number: number, currency: number, price: number, daily: number][] =
  [
    ['并蒂莲', flowers, 20, gold, 60_000, 5],
    ['玉梳', combs, 1, gold, 100_000, 3],
    ['并蒂莲', flowers, 50, diamonds, 60, 10],
    ['玉梳', combs, 2, diamonds, 60, 10],
    ['同心佩', pendants, 10, diamonds, 100, 5],
    ['琴谱', scores, 10, diamonds, 60, 5],
  ];

export default {
  itemRef_2: [
    item(flowers, '并蒂莲', 4, '花开并蒂，最宜相赠于湖畔。', {
      ...origin,
      tips: '作用于:美人幽会',
    }),
    item(combs, '玉梳', 4, '温润如玉，晨起理云鬓。', {
      ...origin,
      tips: '作用于:美人赏赐',
    }),
    item(pendants, '同心佩', 5, '一佩分两半，两心结同心。', {
      ...origin,
      tips: '作用于:美人宠幸',
    }),
    item(scores, '琴谱', 4, '失传已久的古曲，可助美人精进技艺。', {
      ...origin,
      tips: '作用于:美人技能',
    }),
    item(portraits, '云禄绣像残片', 6, `集齐${piecesOfPicture}片，可得美人马云禄。`, {
      tips: '作用于:美人合成',
      type: ITEM_TYPE.BEAUTY_DEBRIS,
      obtainMethod: [eCARD_FUNCTION_TYPE.silkroad, eCARD_FUNCTION_TYPE.tongquexunfang],
    }),
  ],

  composeRef: [fromFragments(portraits, piecesOfPicture, rider)],

  shopRef: wares.map(([name, refId, number, currency, price, amount], index) =>
    wareRow(itemShop, 211 + index, currency, [
      name,
      refId,
      number,
      price,
      daily(amount),
      fromLevel(pavilionLevel),
    ]),
  ),
} satisfies Tables;
