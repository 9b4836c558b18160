/*
 * Builds the tables of a duel with two rankings: grades climbed by points, and a race for places.
 * Seven ranks of three steps give 21 grades, numbered from 1 upwards, and the season tasks and
 * help text are derived from the same ranks. Rewards combine the duel's own coin with diamonds,
 * gold or items.
 */
import { TaskType } from '#app/enum/campaign';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { goods } from './shared/goods';
import { helpText } from './shared/help-text';

const { gold, diamonds } = Currency;
const { rareVoucher, ascensionPill, shardsOf5Stars } = Item;
/**
 * Id of the coin that is paid for grades, race places, single duels and tasks.
 */
const peakCoins = 1500010;

/** Ranks of three steps each, with the reward for reaching them once a season. */
const ranks = [
  ['新兵', goods(gold, 100_000)],
  ['武卒', goods(ascensionPill, 50)],
  ['战锋', goods(rareVoucher, 2)],
  ['裨将', goods(ascensionPill, 120)],
  ['都尉', goods(rareVoucher, 5)],
  ['星将', goods(shardsOf5Stars, 30)],
  ['天策上将', goods(shardsOf5Stars, 60)],
] as const;
/**
 * Lowest first, so III comes before I. The length of the list also enters the grade numbers and
 * the task targets.
 */
const steps = ['III', 'II', 'I'];
/** Points needed in the last grade, which can't be reached. */
const endless = 9999;

const grades = ranks.flatMap(([name], rank) =>
  steps.map((step, at) => {
    // Counts through all ranks: the first step of the third rank is 2 * 3 + 0 + 1 = 7. The tasks
    // below use the same formula for the first step of a rank, so the two have to change together.
    const refId = rank * steps.length + at + 1;
    // The last step of a rank has its own type of promotion, as it leads to the next rank. The
    // points needed rise from 60 in the first rank to 160 in the sixth, and only grade 21 is
    // endless. Grade 1 settles for 150 coins and 30 diamonds, grade 21 for 1150 and 230.
    return {
      refId,
      smallLevelName: `${name} ${step}`,
      bigLevel: rank + 1,
      levelUpType: at === steps.length - 1 ? 2 : 1,
      expUpperLimit: refId === ranks.length * steps.length ? endless : 60 + rank * 20,
      icon: `contest/grade-${rank + 1}`,
      settleReward: [goods(peakCoins, 100 + 50 * refId), goods(diamonds, 20 + 10 * refId)],
    };
  }),
);

/** Ranks in the peak race with the same reward. */
const tiers = [
  [1, 1, 3000, goods(diamonds, 1000), goods(shardsOf5Stars, 60)],
  [2, 3, 2400, goods(diamonds, 700), goods(shardsOf5Stars, 40)],
  [4, 10, 1800, goods(diamonds, 500), goods(rareVoucher, 5)],
  [11, 20, 1200, goods(diamonds, 300), goods(rareVoucher, 3)],
  [21, 50, 800, goods(diamonds, 200), goods(ascensionPill, 100)],
  [51, 999, 400, goods(diamonds, 100), goods(ascensionPill, 50)],
] as const;

/**
 * The five purchase prices match the five challenges that can be bought, so a higher limit needs
 * more prices. A season drop of 6 grades equals the two ranks named in the help text, as long as a
 * rank has three steps. Task targets run from grade 1, the lowest, to 19, the first step of the
 * last rank.
 */
export default {
  peakDuelLevelRef: grades,

  peakDuelRankRewardRef: tiers.map(([min, max, coins, ...more]) => ({
    min,
    max,
    reward: [goods(peakCoins, coins), ...more],
  })),

  peakDuelConfigRef: [
    { key: 'seasonHalfInterval', value: 7 },
    { key: 'normalChallengeFreeNum', value: 5 },
    { key: 'normalChallengeBuyNum', value: 5 },
    { key: 'peakChallengeFreeNum', value: 5 },
    { key: 'peakChallengeBuyNum', value: 5 },
    { key: 'buyPrices', value: [50, 50, 100, 100, 150].map(price => goods(diamonds, price)) },
    { key: 'winPoints', value: 30 },
    { key: 'losePoints', value: -10 },
    { key: 'seasonDrop', value: 6 },
    { key: 'normalWinReward', value: [goods(peakCoins, 30), goods(gold, 20_000)] },
    { key: 'normalLoseReward', value: [goods(peakCoins, 10)] },
    { key: 'peakWinReward', value: [goods(peakCoins, 50), goods(gold, 30_000)] },
    { key: 'peakLoseReward', value: [goods(peakCoins, 20)] },
    { key: 'likeReward', value: [goods(gold, 20_000)] },
  ],

  taskRef_43: ranks.map(([name, special], rank) => ({
    taskRefId: 43_001 + rank,
    type: TaskType.PeakDuel,
    name,
    finishCondition: { type: 'peakDuelGrade', target: rank * steps.length + 1 },
    reward: [goods(peakCoins, 100 * (rank + 1)), goods(diamonds, 50 * (rank + 1)), special],
  })),

  systemDescRef: [
    helpText(
      NormalInfoType.peakDuelchanggui,
      '常规赛',
      '每个赛季为期两周，分上下两个半赛季，各服君主皆可参战。',
      '点击开始匹配，即可与段位相近的君主一战；取胜得积分，落败失少许积分。',
      '每日可免费挑战五次，用尽之后可花费元宝加购。',
      '每日23:30鸣金休战，次日零点再战。',
      '每半赛季结束时按段位发放奖励，由驿站送达。',
    ),
    helpText(
      NormalInfoType.peakDueldianfeng,
      '巅峰赛',
      '下半赛季周一10:00开启，周日22:00收鼓。',
      '从三位对手中择一挑战，战胜名次在前者，即与其互换名次。',
      '收鼓之后按名次发放奖励，前三名列入赛季传奇，受各服君主称颂。',
    ),
    helpText(
      NormalInfoType.peakDuelduanwei,
      '段位说明',
      `段位由低到高为${ranks.map(([name]) => name).join('、')}，各分三阶。`,
      '积分已满即进入升段赛：同段之内一局定胜负，晋升大段则三局两胜。',
      '升段赛失利会退回部分积分，段位不变。',
      '新赛季开始时，段位下调两个大段。',
    ),
  ],
} satisfies Tables;
