/*
 * Builds the paid passes of two towers, with twenty steps each, and a free reward track for the
 * stars of the trial tower. Each paid task list is used twice: `pass` receives it to make the
 * offer, and the export writes it as a task table. Both must come from the same list, or the offer
 * and the claimable tasks would differ.
 */
import { TaskType } from '#app/enum/campaign';
import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { numbers } from './shared/curves';
import { goods } from './shared/goods';
import { pass, passTasks } from './shared/pass';
import { trialGoods } from './shared/tower-goods';

const { gold, diamonds } = Currency;
const { commonVoucher, rareVoucher, ascensionPill, shardsOf5Stars } = Item;

/** Tasks of the climb tower's pass: one for every ten floors. */
const climbTasks = passTasks(
  TaskType.Tower,
  numbers(1, 20).map(step => ({
    name: `登上第${step * 10}层`,
    finishCondition: { type: 'climbFloor', target: step * 10 },
    reward: [
      goods(diamonds, 120 + 20 * step),
      step % 4 ? goods(rareVoucher, 1 + Math.floor(step / 5)) : goods(shardsOf5Stars, 5 + step),
      goods(ascensionPill, 20 + 5 * step),
    ],
  })),
);

/** Stars per step of the trial tower's pass. The tower has 240 in all. */
const starsAStep = 12;
/**
 * Makes names and targets for the free and the paid track alike, so they differ in type and
 * rewards but share their steps: step 1 needs 12 stars and step 20 needs 240.
 */
const starSteps = (type: TaskType, rewardOf: (step: number) => Goods[]) =>
  passTasks(
    type,
    numbers(1, 20).map(step => ({
      name: `试炼塔累计获得${step * starsAStep}颗星`,
      finishCondition: { type: 'trialStars', target: step * starsAStep },
      reward: rewardOf(step),
    })),
  );

/**
 * Step 4 gives 50 diamonds, 130 tokens and 2 vouchers.
 */
const freeTrialTasks = starSteps(TaskType.TowerS_1, step => [
  goods(diamonds, 30 + 5 * step),
  goods(trialGoods.tokens, 50 + 20 * step),
  goods(commonVoucher, 1 + Math.floor(step / 4)),
]);

/**
 * Every fifth step adds shards: step 5 gives 275 diamonds, 450 tokens, 9 star stones and 10
 * shards.
 */
const trialTasks = starSteps(TaskType.TowerS_2, step => [
  goods(diamonds, 150 + 25 * step),
  goods(trialGoods.tokens, 200 + 50 * step),
  goods(trialGoods.starStones, 4 + step),
  ...(step % 5 ? [] : [goods(shardsOf5Stars, 5 + step)]),
]);

/**
 * The immediate diamonds are ten times the price here and in `trialPass`. `type` returns as the
 * suffix of the table `rechargeTypeRef_1301`.
 */
const climbPass = pass({
  type: 1301,
  key: 'ClimbTower',
  price: 98,
  reward: [goods(diamonds, 980), goods(rareVoucher, 3), goods(gold, 500_000)],
  tasks: climbTasks,
});

const trialPass = pass({
  type: 1401,
  key: 'TrialTower',
  price: 128,
  reward: [goods(diamonds, 1280), goods(trialGoods.tokens, 1000), goods(trialGoods.starStones, 20)],
  tasks: trialTasks,
});

/**
 * `freeTrialTasks` belongs to no pass, so it appears just as a task table.
 */
export default {
  rechargeRef: [climbPass.kind, trialPass.kind],
  rechargeTypeRef_1301: [climbPass.offer],
  rechargeTypeRef_1401: [trialPass.offer],
  taskRef_22: climbTasks,
  taskRef_23: freeTrialTasks,
  taskRef_24: trialTasks,

  systemDescRef: [
    {
      key: 'shilianrenwushuoming',
      desc: [
        '每登上五层，皆可领取登塔奖励。',
        '购买通天战令，立得大礼，此后每登上十层，再得一份战令奖励。',
        '购买之前已经登上的楼层，奖励可以补领。',
      ].join('\n'),
    },
    {
      key: 'shilianlichengshuoming',
      desc: [
        '试炼塔的总星数每达到一档，皆可领取历程奖励。',
        '购买试炼王者战令，立得大礼，此后每一档再得一份战令奖励。',
        '购买之前已经得到的星，奖励可以补领。',
      ].join('\n'),
    },
  ],
} satisfies Tables;
