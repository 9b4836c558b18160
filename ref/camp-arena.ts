/*
 * Lays out twelve contests, a king and a supreme one for each of six camps, with their timetable,
 * rewards, settings and help texts. `contests` fixes ids and start days, and the export adds the
 * hours and the rewards for guessing to each. `rewards` builds the prizes by rank for both types
 * from the same `tiers`.
 */
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { numbers, rounded } from './shared/curves';
import { goods } from './shared/goods';
import { helpText } from './shared/help-text';

const { gold, diamonds } = Currency;
const { rareVoucher, ascensionPill, shardsOf5Stars } = Item;
const emblems = 1500015;

/**
 * The id formula uses `type - king` as a count of full rounds of camps, so the two values have to
 * be consecutive.
 */
const [king, supreme] = [1, 2];
const camps = ['魏国', '蜀国', '吴国', '神将', '魔将', '魂将'];
/** Duration of each contest. All twelve take place within a month. */
const contestDays = 2;

const contests = [king, supreme].flatMap(type =>
  camps.map((camp, at) => {
    // King contests take ids 1 to 6 and supreme ones 7 to 12, in the order of `camps`; reordering
    // the camps would change the ids. The start day follows from the id: contest 7 starts on day
    // 13 and contest 12 on day 23, ending on day 24.
    const id = (type - king) * camps.length + at + 1;
    return {
      id,
      type,
      name: camp + (type === king ? '王者赛' : '至尊赛'),
      startDate: (id - 1) * contestDays + 1,
    };
  }),
);

// ---- Rewards by rank

const tiers: readonly (readonly [first: number, last: number])[] = [
  [1, 1],
  [2, 2],
  [3, 4],
  [5, 8],
  [9, 16],
  [17, 32],
  [33, 64],
  [65, 128],
];

/**
 * Each tier gets three quarters of the one before, and never less than 1. From 1500 emblems the
 * second tier gets 1125.
 */
const share = (whole: number, tier: number): number => Math.max(rounded(whole * 0.75 ** tier), 1);

/** @param factor - the supreme contests give more than those that qualify for them */
const rewards = (factor: number, places: number) =>
  tiers
    .filter(([first]) => first <= places)
    .map(([min, max], tier) => ({
      min,
      max,
      reward: [
        goods(emblems, share(1500 * factor, tier)),
        goods(diamonds, share(500 * factor, tier)),
        tier < 4
          ? goods(shardsOf5Stars, share(20 * factor, tier))
          : goods(ascensionPill, share(150 * factor, tier)),
      ],
    }));

/**
 * Serves as the setting and as the limit of supreme rewards. With 32, `rewards` keeps the six
 * tiers up to ranks 17 to 32. The filter looks at the first rank of a tier, so 40 would admit the
 * whole tier from 33 to 64.
 */
const promoted = 32;

/**
 * The help texts state the hours, nine rounds, five points for a win and thirty-two promoted
 * players as plain words, so they have to follow changes here.
 */
export default {
  sportsTypeRef: contests.map(contest => ({
    ...contest,
    guessReward: [
      goods(emblems, contest.type === king ? 200 : 300),
      goods(diamonds, contest.type === king ? 50 : 100),
      goods(gold, 100_000),
    ],
    sign: [
      { day: 1, time: '00:00' },
      { day: 1, time: '20:25' },
    ],
    groupStart: [
      { day: 1, time: '20:30' },
      { day: 1, time: '22:00' },
    ],
    finalStart: [
      { day: 2, time: '20:00' },
      { day: 2, time: '21:30' },
    ],
  })),

  // Three fights with one, two and three heroes on each side.
  sportsFormationRef: numbers(1, 3).map(size => ({ id: size, monsterNum: size })),

  sportsConfigRef: [
    { key: 'battleInterval', value: 10 },
    { key: 'preliminaryRounds', value: 9 },
    { key: 'winScore', value: 5 },
    { key: 'entrants', value: 96 },
    { key: 'promoted', value: promoted },
    { key: 'kingReward', value: rewards(1, 128) },
    { key: 'supremeReward', value: rewards(2, promoted) },
  ],

  // Possible rewards for liking a champion.
  sportsWorshipRef: [
    goods(gold, 50_000),
    goods(emblems, 20),
    goods(diamonds, 20),
    goods(ascensionPill, 10),
    goods(rareVoucher, 1),
  ].map(each => ({ reward: [each] })),

  systemDescRef: [
    helpText(
      NormalInfoType.zhenyingjingji,
      '阵营竞技',
      '每月自一日起，六大阵营依次举行王者赛，其后依次举行至尊赛，每赛两日。',
      '首日20点25分前布好三组本阵营武将即可报名。同一武将只能编入一组。',
      '每轮交战三场，依次为一对一、二对二、三对三，胜两场者得胜。',
      '首日20点30分起预赛九轮，每胜一场得5分；积分最高的六十四位进入决赛，一败即止。',
      '王者赛前三十二名晋级本阵营至尊赛，无需再报名；至尊赛预赛取前八名。',
      '决赛开始前可竞猜冠军。决赛结束后，竞猜与名次奖励由驿站送达。',
    ),
    helpText(
      NormalInfoType.zhenyingjingjibuzhen,
      '竞技布阵',
      '三组分别出战一对一、二对二、三对三，只能上阵本届阵营的武将。',
      '同一武将只能编入一组，同组不可有同名武将。',
      '魂武将需先转换阵营，方可上阵。',
      '编组之后被消耗的武将，仍会战至本届结束。',
      '拖动武将可调换站位；点击保存后阵容方才生效，交战前可随时调整。',
    ),
    helpText(
      NormalInfoType.zhenyingzhizun,
      '至尊圣殿',
      '各阵营至尊赛的冠军入驻圣殿，直至下一位至尊诞生。',
      '每日可向每位至尊敬仰一次，随机获得一份馈赠。',
      '历代至尊载入至尊列传。',
    ),
  ],
} satisfies Tables;
