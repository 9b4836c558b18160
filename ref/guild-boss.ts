/*
 * Builds a chain of 27 guild bosses from nine designs, with their stages, monsters, rewards and
 * prices. Almost everything follows from a boss's position in `bosses`: the id functions turn it
 * into keys that the tables share, and the rewards and strength grow with it. Inserting a boss in
 * the middle would shift the ids and strength of all that come after it, so new names belong at
 * the end of `heirs`.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { AttributeType } from '#app/enum/fight';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { eActivityCopyPrice } from '#app/enum/shop';
import type { Tables } from '#app/ref/ref-rows';
import { bossRows } from './shared/bosses';
import { numbers, rounded } from './shared/curves';
import { guildGoods } from './shared/guild-goods';
import { helpText } from './shared/help-text';
import { fighter, guard, strategist } from './shared/hero-skills';
import type { Privileges } from './shared/privilege';
import type { skillForms } from './shared/skill-forms';

const { merit } = guildGoods;
const { gold, diamonds } = Currency;
const { commonVoucher, rareVoucher, ascensionPill } = Item;

export const privileges = {
  guildBossBuy: {
    type: 6,
    name: '联盟敌将购买',
    // Level 0 gives 1 purchase and level 5 gives 3.
    atVip: level => 1 + Math.floor(level / 2),
    line: times => `联盟敌将每日可购买${times}次`,
  },
} satisfies Privileges;

/**
 * The order matters: further bosses drop the first element and take over the rest as it stands.
 */
type Beast = [name: string, body: string, type: number, skill: string, form: keyof typeof skillForms];

/** The first bosses, with the figure that they use. */
const beasts: Beast[] = [
  ['赤目巨猿', '巨猿', guard, '裂山怒吼', 'roar'],
  ['碧鳞蛇王', '蛇王', strategist, '碧鳞毒雨', 'poisonedArrows'],
  ['铁甲巨人', '巨人', guard, '铁臂横扫', 'fury'],
  ['寒渊巨猿', '寒巨猿', guard, '寒渊怒涛', 'flood'],
  ['赤炼蛇王', '赤蛇王', strategist, '赤炼焚天', 'fire'],
  ['寒铁巨人', '寒巨人', fighter, '开山巨斧', 'breach'],
  ['幽冥巨猿', '幽巨猿', fighter, '幽冥乱拳', 'flurry'],
  ['紫电蛇王', '紫蛇王', strategist, '紫电惊雷', 'thunder'],
  ['镇狱巨人', '幽巨人', fighter, '镇狱冲阵', 'charge'],
];
/**
 * Names of further bosses with the same figures. They last for months: without a boss, members would miss the daily
 * rewards.
 */
const heirs = `
裂天巨猿 吞江蛇王 镇岳巨人 玄霜巨猿 焚城蛇王 凌霄巨人 噬魂巨猿 惊雷蛇王 黄泉巨人
荒古巨猿 九幽蛇王 擎天巨人 冰魄巨猿 劫火蛇王 昆仑巨人 修罗巨猿 天罚蛇王 无间巨人
`;
/**
 * `trim` is needed because the text starts and ends with a line break, which `split` would turn
 * into empty names.
 */
const bosses = [
  ...beasts,
  ...heirs
    .trim()
    .split(/\s+/)
    .map((name, at): Beast => {
      // Further bosses reuse body, type, skill and form in turn: the first and the tenth of them
      // both follow `beasts[0]`. The names are therefore written in the order of the beasts.
      const [, ...same] = beasts[at % beasts.length];
      return [name, ...same];
    }),
];
/** Factors from one boss to the next. */
const growth = { life: 1.65, strength: 1.3 };

/**
 * The hundreds stand for the design and the tens for the round: boss 0 has 887_001, boss 9 887_011
 * and boss 26 887_821. After ten rounds the tens would run into the next design's ids.
 */
const monsterId = (index: number): number =>
  887_001 + (index % beasts.length) * 100 + Math.floor(index / beasts.length) * 10;
/**
 * Each boss has a figure id of its own, even where the body is shared.
 */
const figureId = (index: number): number => 339_001 + index;
const stageId = (index: number): number => 14_000_001 + index;

/** Attributes of the first boss: HP, attack, defence and speed. */
const firstStrength = [3_000_000, 800, 100, 90] as const;

/**
 * HP grows by 65 percent per boss, attack and defence by 30 percent, and speed by a flat 10. The
 * second boss thus has 4,950,000 HP, 1040 attack, 130 defence and 100 speed, the first three
 * before `rounded`.
 */
function strengthOf(index: number): number[] {
  const [life, attack, defence, speed] = firstStrength;
  const times = growth.strength ** index;
  return [
    rounded(life * growth.life ** index),
    rounded(attack * times),
    rounded(defence * times),
    speed + 10 * index,
  ];
}

/** Ranks by damage with the same reward, and its factor. */
const places = [
  [1, 1, 1],
  [2, 2, 0.8],
  [3, 3, 0.65],
  [4, 10, 0.5],
  [11, 30, 0.3],
] as const;

/**
 * The id joins type and count, so the fifth purchase of a type has the id type * 1000 + 5. Each
 * purchase has its own row and price: boosts cost 20 to 100 diamonds, extra challenges 50 to 230.
 */
function price(type: eActivityCopyPrice, time: number, number: number) {
  return { refId: type * 1000 + time, type, time, cost: [{ refId: diamonds, number }] };
}

/**
 * `nextRefId` is `index + 2` because ids count from 1, and 0 ends the chain at the last boss.
 * Reward rows leave room for ten places per boss: the first has 11 to 15, the second 21 to 25.
 * Ranks 4 to 10 of the first boss get 75 diamonds, 150 merit and 2 vouchers; rounding up leaves no
 * place without a voucher. `effectTimes` needs one entry for each of the five boosts on sale.
 */
export default {
  guildBossRef: bosses.map(([name, body], index) => ({
    refId: index + 1,
    nextRefId: index + 1 < bosses.length ? index + 2 : 0,
    name,
    modelId: figureId(index),
    headId: `头像_${body}`,
    stageRefId: stageId(index),
    challengeReward: [
      { refId: merit, number: 60 + 15 * index },
      { refId: gold, number: 20_000 + 10_000 * index },
      { refId: ascensionPill, number: 10 + 3 * index },
    ],
    killReward: [
      { refId: diamonds, number: 100 + 30 * index },
      { refId: merit, number: 200 + 60 * index },
      { refId: rareVoucher, number: 1 + Math.floor(index / 3) },
    ],
  })),

  guildBossRewardRef: bosses.flatMap((_boss, index) =>
    places.map(([first, last, share], place) => ({
      refId: (index + 1) * 10 + place + 1,
      bossId: index + 1,
      rank: `${first},${last}`,
      reward: [
        { refId: diamonds, number: rounded(share * (150 + 30 * index)) },
        { refId: merit, number: rounded(share * (300 + 80 * index)) },
        { refId: commonVoucher, number: Math.ceil(share * (3 + index)) },
      ],
    })),
  ),

  stageRef_14: bosses.map(([stageName], index) => ({
    stageRefId: stageId(index),
    fightType: enumBattleType.guildBoss,
    stageName,
    scene: 1013,
    enemy: [{ monsterRefId: monsterId(index), level: 1, star: 0, location: 1 }],
  })),

  ...bossRows(
    bosses.map(([name, body, type, skill, form], index) => ({
      refId: monsterId(index),
      figure: figureId(index),
      name,
      body,
      type,
      skill,
      form,
      strength: strengthOf(index),
    })),
  ),

  gamePriceRef: [
    ...numbers(1, 5).map(time => price(eActivityCopyPrice.GUILD_BOSS_BUFF, time, 20 * time)),
    ...numbers(1, 10).map(time => price(eActivityCopyPrice.GUILD_BOSS_CHANLLENGE, time, 30 + 20 * time)),
  ],

  guildConfigRef: [
    { key: 'bossFreeTimes', value: 2 },
    { key: 'bossBuffEffect', value: [{ type: AttributeType.atk, incValue: 0, addValue: 500 }] },
    // Duration of each bonus level in seconds. A purchase restarts it.
    { key: 'effectTimes', value: numbers(1, 5).map(() => 7200) },
    // In minutes.
    { key: 'bossBuildUpCD', value: 240 },
    { key: 'bossBuildUpDesc', value: '{0}吹响集结号：联盟敌将已现身，诸位盟友速来讨伐！' },
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.lianmengdijiangshuoming,
      '联盟敌将',
      '敌将逐章现身，全盟合力讨伐，所有伤害累计；击杀之后，下一章开启。',
      '每次挑战或扫荡必得挑战奖励；扫荡以个人单场最高伤害结算。',
      '击杀敌将时，凡参战者皆得击杀奖励，并按总伤害排名另有奖赏，均以邮件发放。',
      '全盟鼓舞提升所有盟友对敌将的攻击，可叠加五层，每次鼓舞重新计时。',
    ),
  ],
} satisfies Tables;
