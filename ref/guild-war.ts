import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { numbers, rounded } from './shared/curves';
import { eventButton } from './shared/event-button';
import { currency, goods } from './shared/goods';
import { guildGoods } from './shared/guild-goods';
import { helpText } from './shared/help-text';

const { merit, warCoin } = guildGoods;
const { atk, maxHp, def, damageAdd } = AttributeType;
const { gold, diamonds, heroExperience } = Currency;
const { commonVoucher, rareVoucher, ascensionPill, shardsOf5Stars } = Item;

/** Weekdays with a war: Wednesday and Saturday. */
const warDays = [3, 6];
/** An hour on the days of war, or a number of days later. */
const at = (hour: number, daysLater = 0) =>
  warDays.map(day => ({ week: ((day + daysLater - 1) % 7) + 1, hour }));

const highestGrade = 10;
/** Bonus per grade in ten-thousandths. */
const perGrade = 300;

const ways: readonly (readonly [name: string, point: number, strength: number])[] = [
  ['简单', 10, 0],
  ['普通', 20, 2000],
  ['困难', 30, 4500],
  ['强攻', 10, 0],
];

/** Contents of the chests after a victory. A draw gives two thirds, a defeat one third. */
const spoils: readonly (readonly [refId: number, number: number])[] = [
  [diamonds, 600],
  [warCoin, 900],
  [rareVoucher, 3],
  [shardsOf5Stars, 12],
  [ascensionPill, 240],
  [commonVoucher, 12],
];
const results = [1, 2, 3];

const tiers = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 10],
  [11, 20],
  [21, 50],
  [51, 100],
] as const;

/** The reward of a tier: 25 % less than the previous one. */
const share = (whole: number, tier: number): number => rounded(whole * 0.75 ** tier);

export default {
  // Keep this button apart from that of the tournament: both have countdowns that are wider than a button.
  functionActOpenRef: [eventButton('Guildwar', '联盟', 525)],

  sundriesRef: [
    {
      ...currency(warCoin, 'guildwarCoin', '争霸币', 5, '联盟争霸中攻破据点所得。'),
      obtainMethod: [eCARD_FUNCTION_TYPE.Guildwar],
    },
  ],

  guildwarStatusRef: [
    { refId: 5, key: 'normal', time: at(0, 2) },
    { refId: 10, key: 'match', time: at(8) },
    { refId: 20, key: 'start', time: at(12) },
    { refId: 30, key: 'end', time: at(22) },
    { refId: 40, key: 'reward', time: at(22, 1) },
  ],

  guildwarConfigRef: [
    { key: 'challengeTimes', value: 5 },
    { key: 'pointCrashChallengeCount', value: 10 },
    { key: 'leastMembers', value: 3 },
    { key: 'leastChests', value: 12 },
    { key: 'championTitle', value: 340007 },
  ],

  guildwarPointRef: ways.map(([name, point, strength], index) => ({
    refId: index + 1,
    diff: name,
    name,
    point,
    effect: strength ? [atk, maxHp, def].map(type => ({ type, addValue: strength })) : [],
    pointWinReward: [
      goods(warCoin, 60),
      goods(merit, 80),
      goods(gold, 50_000),
      goods(heroExperience, 50_000),
    ],
  })),

  guildwarGradeRef: numbers(0, highestGrade).map(refId => ({
    refId,
    effect: [atk, maxHp, def, damageAdd].map(type =>
      type === damageAdd ? { type, incValue: (perGrade / 3) * refId } : { type, addValue: perGrade * refId },
    ),
  })),

  guildwarPoolRef: results.flatMap(type =>
    spoils.map(([refId, number], index) => ({
      refId: type * 100 + index + 1,
      type,
      reward: [goods(refId, Math.ceil((number * (4 - type)) / 3))],
    })),
  ),

  guildwarRankRewardRef: tiers.map(([min, max], tier) => ({
    min,
    max,
    reward: [
      goods(warCoin, share(1500, tier)),
      goods(diamonds, share(800, tier)),
      goods(merit, share(2000, tier)),
    ],
  })),

  systemDescRef: [
    helpText(
      NormalInfoType.lianmengzhengba,
      '联盟争霸',
      '每周三、周六开战：8时匹配对手，12时至22时交战，次日22时前开启战果宝箱。',
      '成员满三人的联盟自动参战，每位盟友镇守一座据点；前一天登录过的盟友可挑战五次。',
      '每座据点有三颗星，难度越高，一次夺星越多，守军也越强。',
      '三星尽失的据点仍可强攻，每次得胜，全盟进攻该联盟时的增益提升一级。',
      '夺星多者胜。全服夺星最多的联盟夺冠，盟主获得称号“一统山河”。',
    ),
    helpText(
      NormalInfoType.lianmengzhengbaliebiao,
      '对阵列表',
      '各服联盟按实力相近者两两对阵。',
      '人数不足或轮空的联盟不参与本次争霸。',
    ),
  ],
} satisfies Tables;
