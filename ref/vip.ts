import { eActivityCopyPrice } from '#app/enum/shop';
import type { Tables } from '#app/ref/ref-rows';
import type { SystemEffect } from '#app/ref/row-shapes';
import { numbers } from './shared/curves';

const diamonds = 100002;
const hour = 3600;

/** What affects the whole player, by kind. */
const idleTime = 1;
const freeQuickFights = 2;
const paidQuickFights = 3;

const highestVip = 15;

function vipEffects(level: number): SystemEffect[] {
  return [
    { type: idleTime, number: Math.floor(level / 2) * hour },
    { type: freeQuickFights, number: 1 + Math.floor(level / 5) },
    { type: paidQuickFights, number: 2 + level },
  ].filter(({ number }) => number > 0);
}

/** The cards for more quick fights, each for sale when the player has the one before. */
const quickFightCards = [
  { refId: 8010103, goodsId: 'pay_30', more: 1 },
  { refId: 8010203, goodsId: 'pay_68', more: 2 },
  { refId: 8010303, goodsId: 'pay_128', more: 3 },
];

const cardTexts = (text: (more: number) => string) =>
  Object.fromEntries(quickFightCards.map(({ refId, more }) => [refId, text(more)]));

export default {
  systemEffectRef: [
    { type: idleTime, key: 'onHookTimeBuff', name: '挂机时长上限' },
    { type: freeQuickFights, key: 'fastOnHookFreeCount', name: '免费快速作战' },
    { type: paidQuickFights, key: 'fastOnHookBuyCount', name: '快速作战购买' },
  ],

  vipLevelRef: numbers(0, highestVip).map(id => ({
    id,
    name: `贵族${id}`,
    vipScore: 60 * id ** 2.4,
    effect: vipEffects(id),
    vipGiftReward: [{ refId: diamonds, number: 100 * (id + 1) }],
    vipGiftPrice: `${diamonds}_0_${100 * (id + 1)}`,
    vipGiftRealPrice: [{ refId: diamonds, number: 20 * (id + 1) }],
    dec: `快速作战每日可购买${2 + id}次`,
  })),

  rechargeRef: [{ refId: 801, key: 'Privilege' }],

  rechargeTypeRef_801: quickFightCards.map(({ refId, goodsId, more }) => ({
    refId,
    goodsId,
    name: '扫荡特权',
    count: 1,
    reward: [
      { refId: diamonds, number: 300 * more },
      { refId: 200005, number: 5 * more },
      { refId: 200003, number: 100 * more },
    ],
  })),

  privilegeRef: quickFightCards.map(({ refId }, index) => ({
    refId,
    name: '扫荡特权',
    preRefId: quickFightCards[index - 1]?.refId,
    effect: [{ type: freeQuickFights, number: 1 }],
  })),

  mainStageConfigRef: [
    { key: 'noActiveFightTips', value: '激活扫荡特权，每日多一次免费快速作战' },
    { key: 'quickFightTips', value: cardTexts(more => `扫荡特权生效中，每日多${more}次免费快速作战`) },
    { key: 'quickShowTips', value: cardTexts(more => `激活后每日共多${more}次免费快速作战`) },
  ],

  gamePriceRef: [
    ...numbers(1, 20).map(time => price(eActivityCopyPrice.ON_HOOK_FAST, time, 50 + 25 * (time - 1))),
    // For those that the world's level gives.
    ...numbers(1, 10).map(time => price(30, time, 40 * time)),
  ],
} satisfies Tables;

function price(type: number, time: number, number: number) {
  return { refId: type * 1000 + time, type, time, cost: [{ refId: diamonds, number }] };
}
