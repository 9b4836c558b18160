/*
 * Defines three paid passes, each with a series of tasks whose targets grow step by step. `road`
 * turns a description of a series into task rows with a free and a paid reward. The resulting list
 * goes both to `pass`, which supplies the `kind` and `offer` rows, and to a task table of its own,
 * so that both rest on the same tasks.
 */
import { TaskType } from '#app/enum/campaign';
import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { numbers } from './shared/curves';
import { goods } from './shared/goods';
import { pass, passTasks } from './shared/pass';

const { gold, diamonds, heroExperience, heroSouls } = Currency;
const { commonVoucher, rareVoucher, ascensionPill, shardsOf5Stars } = Item;

/** A series of tasks. `words` contains # in place of the number. */
interface Road {
  tasks: TaskType;
  words: string;
  type: string;
  targets: readonly number[];
  /** Free rewards, and those of the pass in addition to diamonds. Steps count from 1. */
  free: (step: number) => Goods;
  more: (step: number) => Goods[];
}

/**
 * Reward functions get steps from 1, while the diamonds count from index 0: the first step gives
 * 100, the thirtieth 390. `replace` with a string changes just the first #, so `words` should
 * contain one.
 */
const road = ({ tasks, words, type, targets, free, more }: Road) =>
  passTasks(
    tasks,
    targets.map((target, index) => ({
      name: words.replace('#', String(target)),
      finishCondition: { type, target },
      reward: [free(index + 1)],
      highReward: [goods(diamonds, 100 + 10 * index), ...more(index + 1)],
    })),
  );

const trial = road({
  tasks: TaskType.GodHero,
  words: '神将试炼通过#波',
  type: 'trialWaves',
  targets: numbers(1, 30).map(step => step * 10),
  // Each third step gives vouchers instead of souls: one at step 3, two at step 6, six at step 30.
  free: step =>
    step % 3 ? goods(heroSouls, 50 + 10 * step) : goods(commonVoucher, 1 + Math.floor(step / 6)),
  // The empty array adds nothing to the list, so shards appear just at each fifth step, from 10 at
  // step 5 to 35 at step 30.
  more: step => [goods(heroSouls, 150 + 30 * step), ...(step % 5 ? [] : [goods(shardsOf5Stars, 5 + step)])],
});

const siege = road({
  tasks: TaskType.XuZhou,
  words: '徐州之战处置#次军情',
  type: 'xuZhouFinds',
  targets: numbers(1, 20).map(step => step * 10),
  // Odd steps give gold, 60,000 at the first; even ones give pills, 30 at step 2.
  free: step => (step % 2 ? goods(gold, 50_000 + 10_000 * step) : goods(ascensionPill, 20 + 5 * step)),
  more: step => [goods(ascensionPill, 60 + 10 * step), ...(step % 4 ? [] : [goods(rareVoucher, 2)])],
});

const mine = road({
  tasks: TaskType.Gem,
  words: '宝石矿场收取#次矿产',
  type: 'CmdMineItemCollectTakeCSReqMsg',
  targets: numbers(1, 20).map(step => step * 3),
  free: step => (step % 2 ? goods(heroExperience, 50_000 + 10_000 * step) : goods(commonVoucher, 2)),
  // Shards come at each fourth step: 9 at step 4, 25 at step 20.
  more: step => [goods(gold, 100_000 * step), ...(step % 4 ? [] : [goods(shardsOf5Stars, 5 + step)])],
});

/**
 * `type` is also the suffix of the `rechargeTypeRef` table that holds the offer, here and for the
 * other two passes.
 */
const trialPass = pass({
  type: 2901,
  key: 'shenjiangshilianzhanling',
  price: 98,
  reward: [goods(diamonds, 980), goods(heroSouls, 2000), goods(rareVoucher, 3)],
  tasks: trial,
});
const siegePass = pass({
  type: 2801,
  key: 'xuzhouzhanling',
  price: 68,
  reward: [goods(diamonds, 680), goods(ascensionPill, 300), goods(rareVoucher, 2)],
  tasks: siege,
});
const minePass = pass({
  type: 2701,
  key: 'baoshizhanling',
  price: 68,
  reward: [goods(diamonds, 680), goods(gold, 1_000_000), goods(rareVoucher, 2)],
  tasks: mine,
});

export default {
  rechargeRef: [trialPass.kind, siegePass.kind, minePass.kind],
  rechargeTypeRef_2901: [trialPass.offer],
  rechargeTypeRef_2801: [siegePass.offer],
  rechargeTypeRef_2701: [minePass.offer],
  taskRef_51: trial,
  taskRef_50: siege,
  taskRef_49: mine,
} satisfies Tables;
