import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE as Place } from '#app/enum/function-id';
import { ITEM_USE_TYPE } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import type { AttributeEffect, Goods } from '#app/ref/row-shapes';
import { stageId } from './shared/chapters';
import { numbers, rounded } from './shared/curves';
import { deeds } from './shared/deeds';
import { item } from './shared/goods';
import { helpText } from './shared/help-text';
import { daily, fromLevel, wareRow } from './shared/wares';

const { atk, maxHp, def, speed, critRate } = AttributeType;

const goods = (refId: number) => (number: number) => ({ refId, number });
const diamondId = 100002;
const [copper, diamonds] = [100001, diamondId].map(goods);
const mana = 100027;
const [pills, scrolls, temperings, souls, essences, jades] = [
  200251, 200252, 200253, 200255, 200256, 200257,
].map(goods);

// ---- What beasts wait for

interface Wish {
  desc: string;
  finishCondition: RefRow<'magicCubeTaskRef'>['finishCondition'];
  getAwayId: Place;
  reward: Goods;
}

const stages = (number: number, reward: Goods): Wish => ({
  desc: '通关主线关卡',
  finishCondition: { type: 'finishTargetStageCount', condition: stageId(number), target: 1 },
  getAwayId: Place.ZHENGZHAN,
  reward,
});
const heroesOfLevel = (level: number, target: number, reward: Goods): Wish => ({
  desc: `拥有${level}级武将`,
  finishCondition: { type: 'heroesOfLevel', condition: level, target },
  getAwayId: Place.WUJIANGLIEBIAO,
  reward,
});
const heroesOfStar = (star: number, target: number, reward: Goods): Wish => ({
  desc: `拥有${star}星武将`,
  finishCondition: { type: 'heroesOfStar', condition: star, target },
  getAwayId: Place.WUJIANGLIEBIAO,
  reward,
});
const draws = (target: number, reward: Goods): Wish => ({
  desc: '累计招募武将',
  finishCondition: { type: deeds.drawHeroes.type, target },
  getAwayId: Place.ZHAOMU,
  reward,
});
const incomes = (target: number, reward: Goods): Wish => ({
  desc: '累计领取挂机收益',
  finishCondition: { type: deeds.takeIncome.type, target },
  getAwayId: Place.ZHENGZHAN,
  reward,
});
const quickFights = (target: number, reward: Goods): Wish => ({
  desc: '累计快速战斗',
  finishCondition: { type: deeds.fightQuickly.type, target },
  getAwayId: Place.ZHENGZHAN,
  reward,
});

/** Each has its own wishes, which grow: the next one is heard when the one before is awake. */
const beasts: [refId: number, name: string, skillName: string, wishes: Wish[]][] = [
  [
    1100001,
    '白虎',
    '虎啸山林',
    [
      stages(36, pills(60)),
      heroesOfLevel(25, 3, diamonds(50)),
      draws(20, copper(50_000)),
      incomes(10, pills(40)),
    ],
  ],
  [
    1100002,
    '青龙',
    '龙行云雨',
    [
      stages(42, pills(80)),
      heroesOfLevel(30, 4, diamonds(60)),
      quickFights(10, scrolls(20)),
      draws(30, copper(80_000)),
    ],
  ],
  [
    1100003,
    '朱雀',
    '离火焚天',
    [
      stages(48, pills(100)),
      heroesOfStar(5, 3, diamonds(80)),
      incomes(30, scrolls(30)),
      heroesOfLevel(35, 5, copper(100_000)),
    ],
  ],
  [
    1100004,
    '玄武',
    '玄甲镇海',
    [
      stages(54, temperings(20)),
      heroesOfLevel(40, 5, diamonds(100)),
      draws(60, pills(120)),
      quickFights(20, scrolls(40)),
    ],
  ],
  [
    1100005,
    '麒麟',
    '麟趾呈祥',
    [
      stages(60, temperings(30)),
      heroesOfStar(6, 2, diamonds(150)),
      heroesOfLevel(45, 5, souls(10)),
      incomes(60, essences(50)),
    ],
  ],
];

// ---- Their illusions

interface Illusion {
  refId: number;
  name: string;
  tips: string;
  /** What one level gives. */
  gift: AttributeEffect[];
  wishes?: Wish[];
  exp?: number;
  days?: number;
}

const illusions: Illusion[] = [
  {
    refId: 1100101,
    name: '白泽',
    tips: '通万物之情，见则明主出',
    gift: [
      { type: atk, incValue: 36 },
      { type: def, incValue: 14 },
    ],
    wishes: [
      stages(45, jades(20)),
      heroesOfStar(5, 5, jades(10)),
      draws(50, essences(20)),
      quickFights(15, jades(10)),
    ],
  },
  {
    refId: 1100102,
    name: '穷奇',
    tips: '状如白虎而有翼，逐妖驱疫',
    gift: [
      { type: atk, incValue: 44 },
      { type: critRate, incValue: 20 },
    ],
    exp: 500,
  },
  {
    refId: 1100103,
    name: '凤凰',
    tips: '非梧桐不栖，见则天下安宁',
    gift: [
      { type: maxHp, incValue: 420 },
      { type: atk, incValue: 22 },
    ],
    wishes: [
      stages(58, jades(30)),
      heroesOfLevel(50, 5, jades(20)),
      draws(100, essences(40)),
      incomes(50, jades(20)),
    ],
  },
  {
    refId: 1100104,
    name: '应龙',
    tips: '千年龙生双翼，蓄水行云',
    gift: [
      { type: maxHp, incValue: 380 },
      { type: speed, incValue: 2 },
    ],
    exp: 1200,
  },
  {
    refId: 1100105,
    name: '墨麒麟',
    tips: '踏墨云而来，七日后归山',
    gift: [
      { type: atk, addValue: 40 },
      { type: maxHp, addValue: 40 },
    ],
    exp: 200,
    days: 7,
  },
];

// ---- How they grow

const highestLevel = 100;
const highestRefining = 30;
const highestIllusion = 20;
const skillLevels = 10;
/** Two levels make room for another soul. */
const soulsAt = (level: number) => Math.ceil(level / 2);

const pillsFor = (level: number) => 4 + Math.floor(level / 3);
/** So many times the pills of a level have to be given before the next. */
const timesFor = (level: number) => Math.min(4 + Math.floor(level / 10), 10);
const experienceFor = (level: number) => pillsFor(level) * timesFor(level);

/** What a level adds to the one before it. */
const giftOf = (level: number): AttributeEffect[] => [
  { type: atk, incValue: 12 + Math.floor(level / 2) },
  { type: maxHp, incValue: 110 + level * 5 },
  { type: def, incValue: 5 + Math.floor(level / 5) },
  { type: speed, incValue: level % 5 === 1 ? 2 : 0 },
];

/** Reaches the next level's gift together with its experience. */
const growthTowards = (level: number): AttributeEffect[] =>
  giftOf(level).map(({ type, incValue = 0 }) => ({
    type,
    incValue: Math.floor((incValue * 10_000) / experienceFor(level - 1)),
  }));

const refinings: AttributeEffect[] = [
  { type: atk, incValue: 30, addValue: 50 },
  { type: maxHp, incValue: 300, addValue: 50 },
  { type: def, incValue: 15 },
  { type: critRate, incValue: 50 },
];

const taskId = (refId: number, place: number) => (refId % 100_000) * 10 + 16_000_000 + place + 1;
const taskIds = (refId: number, wishes: readonly Wish[] = []) =>
  wishes.map((_, place) => taskId(refId, place)).join();
const tasksOf = (refId: number, wishes: readonly Wish[] = []) =>
  wishes.map(({ reward, ...wish }, place) => ({ refId: taskId(refId, place), ...wish, reward: [reward] }));

// ---- What they grow on

const beastCopy = 210;
const itemShop = 1;
/** With it the beasts open. */
const beastLevel = 22;

const wares: [name: string, refId: number, number: number, price: number, eachDay: number][] = [
  ['灵兽丹', 200251, 50, 60, 10],
  ['御兽兵书', 200252, 20, 80, 5],
  ['淬灵石', 200253, 10, 80, 5],
  ['铸魂石', 200255, 1, 60, 5],
  ['幻灵石', 200256, 10, 100, 5],
  ['幻形玉', 200257, 10, 80, 5],
];

const head = (name: string) => `神兽_头像_${name}`;

export default {
  itemRef_2: [
    item(200251, '灵兽丹', 4, '神兽爱食，食之精进。', {
      tips: '作用于:神兽升级',
      goto: 1601,
      obtainMethod: [beastCopy, 15201],
    }),
    item(200252, '御兽兵书', 4, '记载驭使神兽之法。', {
      tips: '作用于:神兽技能',
      goto: 1601,
      obtainMethod: [beastCopy, 15201],
    }),
    item(200253, '淬灵石', 5, '淬炼神兽筋骨所用。', {
      tips: '作用于:神兽精炼',
      goto: 1601,
      obtainMethod: [beastCopy, 15201],
    }),
    item(200255, '铸魂石', 5, '为神兽铸造兽魂。', {
      icon: '道具_兽魂',
      tips: '作用于:神兽铸魂',
      goto: 1601,
      obtainMethod: [beastCopy, 15201],
    }),
    item(200256, '幻灵石', 4, '投入熔炼池，可得灵魂之力。', {
      tips: '作用于:神兽幻化',
      goto: 1601,
      useType: ITEM_USE_TYPE.SMELT,
      effect: [{ refId: mana, number: 10 }],
      obtainMethod: [beastCopy, 15201],
    }),
    item(200257, '幻形玉', 5, '神兽化形所凝，可增其形神。', {
      tips: '作用于:幻化升级',
      goto: 1601,
      obtainMethod: [beastCopy, 15201],
    }),
  ],

  shopRef: wares.map(([name, refId, number, price, eachDay], index) =>
    wareRow(itemShop, 141 + index, diamondId, [
      name,
      refId,
      number,
      price,
      daily(eachDay),
      fromLevel(beastLevel),
    ]),
  ),

  systemDescRef: [
    helpText(
      NormalInfoType.PET,
      '神兽',
      '每只神兽有四项心愿，逐一达成并领取奖励，神兽即会苏醒；前一只苏醒后，方可唤醒下一只。',
      '苏醒的神兽可随队出战，每隔数回合施展绝技；激活后，全体武将获得属性加成。',
      '五兽齐聚，便可升级、修习技能、精炼与铸魂。神兽一同成长，等级与技能彼此共享。',
      '神兽等级越高，可铸之魂越多；技能升至3级、6级、9级时各添一种效果。',
      '幻化可改换神兽的形貌，激活后即永久加成属性；限时幻化到期后会离去，等级仍会保留。',
    ),
  ],

  magicCubeRef: beasts.map(([refId, name, skillName, wishes]) => ({
    refId,
    name,
    icon: head(name),
    sqicon: head(name),
    tips: '作用于:神兽',
    activeTaskList: taskIds(refId, wishes),
    skillName,
  })),

  magicCubeIllusionRef: illusions.map(({ refId, name, tips, wishes, exp = 0, days }) => ({
    refId,
    name,
    icon: head(name),
    tips,
    activeType: wishes ? 1 : 2,
    activeTaskList: taskIds(refId, wishes),
    exp,
    days,
  })),

  magicCubeTaskRef: [
    ...beasts.flatMap(([refId, , , wishes]) => tasksOf(refId, wishes)),
    ...illusions.flatMap(({ refId, wishes }) => tasksOf(refId, wishes)),
  ],

  magicCubeLevelRef: numbers(1, highestLevel).map(level => {
    const isHighest = level === highestLevel;
    return {
      level,
      playerLevel: Math.max(level, beastLevel),
      cost: isHighest ? [] : [pills(pillsFor(level)), copper(rounded(800 + 60 * level ** 1.4))],
      expCost: experienceFor(level),
      basicEffect: giftOf(level),
      oneExpGrowth: isHighest ? [] : growthTowards(level + 1),
      magicCubeTimes: soulsAt(level),
    };
  }),

  magicCubeSkillRef: numbers(1, skillLevels).map(level => ({
    level,
    needLevel: level * 8,
    cost: level === skillLevels ? [] : [scrolls(10 * level), copper(rounded(15_000 * level ** 1.5))],
  })),

  magicCubeRefineRef: numbers(0, highestRefining).map(level => ({
    level,
    magicCubeLevel: level * 3,
    cost: level === highestRefining ? [] : [temperings(5 + level * 2), copper(10_000 * (level + 1))],
    refineEffect: level ? [refinings[(level - 1) % refinings.length]] : [],
  })),

  magicCubeSoulRef: numbers(0, soulsAt(highestLevel)).map(level => ({
    level,
    cost: level === soulsAt(highestLevel) ? [] : [souls(1)],
    effect: [
      { type: atk, incValue: 20 },
      { type: maxHp, incValue: 200 },
      { type: def, incValue: 8 },
    ],
  })),

  magicCubeIllusionLevelRef: illusions.flatMap(({ refId, gift }) =>
    numbers(1, highestIllusion).map(level => ({
      id: refId,
      level,
      basicEffect: gift,
      cost: level === highestIllusion ? [] : [jades(4 + level * 2), copper(rounded(8000 * level ** 1.3))],
    })),
  ),
} satisfies Tables;
