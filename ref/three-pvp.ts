/*
 * Builds the rows for a contest between teams of three: an event button, the contest settings,
 * rewards by final rank, tasks for the number of challenges, and a help text. The two reward lists
 * are compact tuples that the export maps into rows, so balance changes belong in the tuples.
 * `points` ties the parts together: rank rewards, single fights and challenge tasks all pay it.
 */
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { TaskShowType } from '#app/enum/task';
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';
import { goods } from './shared/goods';
import { helpText } from './shared/help-text';

const { gold, diamonds } = Currency;
const { rareVoucher, ascensionPill, shardsOf4Stars, shardsOf5Stars } = Item;
/**
 * Goods id, not an amount. In `tiers` the third entry is the amount of these points, so rank 1
 * gives 2000 of them, then 800 diamonds and 40 shards.
 */
const points = 1500003;
/**
 * Used as the type of the tasks, as the suffix of their table's name and as the base of their ids.
 * The first task gets `list * 1000 + 1`, so inserting a row in `challenges` shifts the ids of the
 * rows after it.
 */
const list = TaskShowType.ThreeVThree;

/** Ranks with the same reward: points and two kinds of goods. */
const tiers = [
  [1, 1, 2000, goods(diamonds, 800), goods(shardsOf5Stars, 40)],
  [2, 2, 1700, goods(diamonds, 600), goods(shardsOf5Stars, 30)],
  [3, 3, 1500, goods(diamonds, 500), goods(shardsOf5Stars, 20)],
  [4, 10, 1200, goods(diamonds, 400), goods(rareVoucher, 2)],
  [11, 20, 900, goods(diamonds, 300), goods(rareVoucher, 1)],
  [21, 50, 600, goods(diamonds, 200), goods(ascensionPill, 60)],
  [51, 1000, 400, goods(diamonds, 100), goods(ascensionPill, 30)],
] as const;

/** Rewards for the number of attacks of the team. */
const challenges = [
  [1, goods(points, 60), goods(gold, 20_000)],
  [3, goods(points, 120), goods(ascensionPill, 20)],
  [5, goods(points, 160), goods(diamonds, 50)],
  [10, goods(points, 240), goods(rareVoucher, 1)],
  [15, goods(points, 320), goods(shardsOf4Stars, 20)],
  [20, goods(points, 400), goods(diamonds, 100)],
  [30, goods(points, 600), goods(shardsOf5Stars, 10)],
] as const;

/**
 * The help text repeats numbers of the settings by hand: 30, 10 and 5 points, and one challenge
 * back every two hours (2 * 3600 seconds). Change both together.
 */
export default {
  functionActOpenRef: [eventButton('threeVThree', '挑战', 480)],

  threeVThreeConfigRef: [
    { key: 'initChallengeNum', value: 5 },
    { key: 'challengeRecoverTime', value: 2 * 3600 },
    { key: 'teamRefreshInterval', value: 5 },
    { key: 'playerRefreshInterval', value: 5 },
    { key: 'winScore', value: 30 },
    { key: 'loseScore', value: 10 },
    { key: 'holdScore', value: 5 },
    { key: 'winReward', value: [goods(points, 60), goods(gold, 20_000)] },
    { key: 'loseReward', value: [goods(points, 20)] },
  ],

  threeVThreeRankRewardRef: tiers.map(([min, max, number, ...more]) => ({
    min,
    max,
    reward: [goods(points, number), ...more],
  })),

  taskTypeRef: [{ refId: list, key: 'threeVThreeChallenge' }],

  [`taskRef_${list}` as const]: challenges.map(([count, ...reward], at) => ({
    taskRefId: list * 1000 + at + 1,
    type: list,
    name: `队伍挑战${count}次`,
    finishCondition: { type: 'challenged as three', target: count },
    count,
    reward,
  })),

  systemDescRef: [
    helpText(
      NormalInfoType.threeVThree,
      '3V3挑战赛',
      '每周二开始组队报名，周五00:00开战，周日24:00收鼓，各服队伍同场较量。',
      '三人依出战顺序逐一对决，胜场多者为胜；平局则守方胜。队伍不满三人时，空缺的一路直接判负。',
      '出战顺序中可隐藏一人的阵容，对手开战之前无从得知。',
      '挑战次数由全队共享，用去之后每两小时恢复一次。',
      '挑战取胜得30积分，落败得10积分；击退来犯的队伍，得5积分。',
      '队伍挑战满一定次数另有奖励，未曾领取的，周二随信送达。',
      '每次挑战，全队皆得对抗积分，可在3v3商城换取珍物。收鼓之后按名次发放赛季奖励，由驿站送达。',
    ),
  ],
} satisfies Tables;
