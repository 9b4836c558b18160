/*
 * Builds the contest list and the settings of the ladder contest. Contests get their position in
 * the list as order, while the ladder's reward tiers feed two places: the rank rewards in the
 * configuration and the ranking lines in the help text. Changing a tier therefore updates both
 * together. The remaining sentences of the help text are fixed and have to be kept in step with
 * the settings by hand.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { eActivityCopyPrice } from '#app/enum/shop';
import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';
import { eventButton } from './shared/event-button';
import { goods } from './shared/goods';
import { helpText } from './shared/help-text';
import { gemGoods } from './shared/hero-gem-goods';

const { gold, diamonds } = Currency;
const { rareVoucher, ascensionPill, shardsOf5Stars } = Item;
/**
 * Paid out for ladder wins and final ranks, and shown first among the ladder's possible rewards.
 */
const medals = 1500001;

/** Ranks with the same reward: medals and two kinds of goods. */
const tiers = [
  [1, 1, 1500, goods(diamonds, 600), goods(shardsOf5Stars, 30)],
  [2, 3, 1200, goods(diamonds, 400), goods(shardsOf5Stars, 20)],
  [4, 10, 900, goods(diamonds, 300), goods(rareVoucher, 2)],
  [11, 20, 700, goods(diamonds, 200), goods(rareVoucher, 1)],
  [21, 50, 500, goods(diamonds, 120), goods(ascensionPill, 60)],
  [51, 1000, 300, goods(diamonds, 60), goods(ascensionPill, 30)],
] as const;

/** Descriptions of the contests and their possible rewards. */
const contests = [
  [
    eCARD_FUNCTION_TYPE.TIAN_TI_PAI_WEI,
    '登云梯，夺天门',
    'map/ladder',
    [medals, shardsOf5Stars, rareVoucher, diamonds],
  ],
  [eCARD_FUNCTION_TYPE.silkroad, '护送驼队，劫掠商旅', 'map/silk-road', [gold, diamonds, ascensionPill]],
  [
    eCARD_FUNCTION_TYPE.baoshikuangchang,
    '占矿采玉，寸土必争',
    'field-map/mine-map',
    [1502350, gemGoods.box, diamonds],
  ],
  [eCARD_FUNCTION_TYPE.threeVThree, '三人同心，其利断金', 'map/three', [1500003, rareVoucher, diamonds]],
  [eCARD_FUNCTION_TYPE.PeakDuel, '双月之下，只争第一', 'map/duel', [diamonds, rareVoucher, gold]],
  [
    eCARD_FUNCTION_TYPE.zhenyingjingji,
    '六大阵营，各选至尊',
    'contest/camp',
    [diamonds, shardsOf5Stars, gold],
  ],
  [
    eCARD_FUNCTION_TYPE.gongchengluedi,
    '逐鹿中原，夺城掠地',
    'map/capture-map',
    [diamonds, ascensionPill, gold],
  ],
  [eCARD_FUNCTION_TYPE.Culmination, '群雄汇聚，谁是英雄', 'ground/arena', [diamonds, rareVoucher]],
  [eCARD_FUNCTION_TYPE.BossServer, '合力讨伐，共分战利', 'ground/guild-boss', [diamonds, ascensionPill]],
] as const;

/**
 * Contest rewards have the amount 1 because they just show which goods can be won. In a tier, the
 * first three values are the rank range and the medals, and the rest are goods that follow the
 * medals in the reward. A tier with equal bounds names a single rank in the text, so the first
 * reads 第1名 and the second 第2至3名. Prices rise by 50 diamonds each time, from 50 to 300, with the
 * time added to the type times 1000 as refId. The five free fights are also written out in the
 * help text, so freeTimes can't be changed alone.
 */
export default {
  functionActOpenRef: [eventButton('TIAN_TI_PAI_WEI', '天梯', 440)],

  warRef: contests.map(([refId, tips, icon, reward], order) => ({
    refId,
    order: order + 1,
    reward: reward.map(each => goods(each, 1)),
    tips,
    icon,
  })),

  ladderConfigRef: [
    { key: 'freeTimes', value: 5 },
    { key: 'winReward', value: [goods(medals, 40), goods(gold, 20_000)] },
    { key: 'likeTimes', value: 3 },
    { key: 'likeReward', value: [goods(gold, 20_000)] },
    {
      key: 'rankReward',
      value: tiers.map(([min, max, number, ...more]) => ({
        min,
        max,
        reward: [goods(medals, number), ...more],
      })),
    },
  ],

  gamePriceRef: numbers(1, 6).map(time => ({
    refId: eActivityCopyPrice.SKY_RANK * 1000 + time,
    type: eActivityCopyPrice.SKY_RANK,
    time,
    cost: [goods(diamonds, 50 * time)],
  })),

  systemDescRef: [
    helpText(
      NormalInfoType.tiantipaiwei,
      '天梯排位',
      '每周六00:00开启，周日24:00收鼓，各服君主同登一梯。',
      '战胜名次在前者，即与其互换名次；战胜名次在后者，名次不变。',
      '每日可免费挑战五次，用尽之后可花费元宝加购。',
      '取胜可得天梯勋章，在天梯商城换取珍物。',
      '收鼓之时按名次发放赛季奖励，由驿站送达：',
      ...tiers.map(
        ([first, last, number]) =>
          `第${first}${last > first ? `至${last}` : ''}名，天梯勋章${number}枚，另有厚礼。`,
      ),
      '未布置天梯阵容时，由主力阵容守擂。',
    ),
  ],
} satisfies Tables;
