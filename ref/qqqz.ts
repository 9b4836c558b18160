/*
 * Defines a week of seven boss fights with their enemies, rewards, attempt prices and help texts.
 * The list of enemies is the root: monster, figure and skill ids are computed from a name's
 * position in it, and the stages, the skill lists and the boss rows look enemies up by name.
 * Stages are built once for the whole week and then split by battle type into two tables. Rewards
 * are calculated from lists of damage limits and rank tiers.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { eActivityCopyPrice } from '#app/enum/shop';
import type { Tables } from '#app/ref/ref-rows';
import { bossRows, endlessLife } from './shared/bosses';
import { numbers, rounded } from './shared/curves';
import { eventButton } from './shared/event-button';
import { goods } from './shared/goods';
import { helpText } from './shared/help-text';
import { activeId, fighter, guard, passiveId, strategist } from './shared/hero-skills';
import type { skillForms } from './shared/skill-forms';

const { gold, diamonds } = Currency;
const { rareVoucher, ascensionPill, shardsOf5Stars } = Item;
/**
 * Item id of the marks, which are paid for an attack, for each damage grade and for each rank
 * tier.
 */
const marks = 1500002;

/**
 * The short names also serve as types in `captures`, so a stage accepts just these two battle
 * types. The same two values split the stages into their tables below.
 */
const { qiqinqizongElite: elite, qiqinqizongBoss: boss } = enumBattleType;

/** The enemies: the king, and his captains. */
const enemies: [name: string, body: string, type: number, skill: string, form: keyof typeof skillForms][] = [
  ['孟获', '孟获', guard, '南王震怒', 'roar'],
  ['金环三结', '南蛮枪兵', fighter, '金环裂阵', 'breach'],
  ['董荼那', '南蛮盾兵', guard, '蛮盾横推', 'fury'],
  ['带来洞主', '南蛮弓手', fighter, '毒箭如雨', 'poisonedArrows'],
  ['朵思大王', '南蛮术士', strategist, '哑泉毒瘴', 'flood'],
];

/**
 * Ids are 100 apart by position: 孟获 is 891001 and 董荼那, at index 2, is 891201. Reordering `enemies`
 * therefore changes ids. A misspelt name raises no error, because `findIndex` returns -1 and the
 * result is 890901.
 */
const monsterId = (name: string): number => 891_001 + 100 * enemies.findIndex(enemy => enemy[0] === name);
/**
 * Figures follow the same order as the monsters but are numbered without gaps, from 339201 for 孟获
 * to 339205 for 朵思大王.
 */
const figureId = (name: string): number => 339_201 + enemies.findIndex(enemy => enemy[0] === name);

/** The stages from Monday to Sunday. The king requires two teams. */
const captures: [fightType: typeof elite | typeof boss, title: string, enemy: string][] = [
  [elite, '一擒', '金环三结'],
  [elite, '二擒', '董荼那'],
  [boss, '三擒', '孟获'],
  [elite, '四擒', '带来洞主'],
  [elite, '五擒', '朵思大王'],
  [boss, '六擒', '孟获'],
  [boss, '七擒', '孟获'],
];

/** Maximum damage of each grade. */
const grades = [5, 15, 30, 60, 100, 200, 400, 800, 1600, 99_999].map(millions => millions * 1_000_000);

/** Ranks with the same reward, and its factor. */
const rankTiers: [rangeMin: number, rangeMax: number, share: number][] = [
  [1, 1, 1],
  [2, 2, 0.8],
  [3, 3, 0.65],
  [4, 10, 0.5],
  [11, 20, 0.35],
  [21, 50, 0.25],
  [51, 100, 0.15],
];

/**
 * The day counts through the whole week and not per battle type, so the captains' stage ids end in
 * 1, 2, 4 and 5 and the king's in 3, 6 and 7. The king's three stages share one monster row.
 */
const stages = captures.map(([fightType, title, name], day) => ({
  stageRefId: fightType * 1_000_000 + day + 1,
  fightType,
  stageName: `${title}·${name}`,
  scene: 1017,
  modelId: figureId(name),
  enemy: [{ monsterRefId: monsterId(name), level: 1, star: 0, location: 1 }],
}));

/**
 * Goes through `monsterId`, so the skill ids shift together with the monsters when `enemies` is
 * reordered. The two fighters among the captains share a passive skill, which the set below keeps
 * once.
 */
const skillOf = (name: string): number => activeId(monsterId(name));

/** Skills of the captains. */
const eliteSkills = new Set(
  enemies.slice(1).flatMap(([name, , type]) => [skillOf(name), passiveId(type, 2)]),
);

/**
 * Each damage grade starts where the previous one ends: the first covers 0 to 4,999,999, the
 * second 5,000,000 to 14,999,999. Rare vouchers begin with the fifth grade, where `grade` is 4 and
 * the amount is 1. Extra attempts cost 50 diamonds at first and 130 at the fifth. The help text
 * spells out the three daily attempts, so it has to change together with `freeTimes`.
 */
export default {
  stageRef_45: stages.filter(({ fightType }) => fightType === elite),
  stageRef_46: stages.filter(({ fightType }) => fightType === boss),

  qiQinQiZongConfigRef: [
    { key: 'freeTimes', value: 3 },
    { key: 'bossSkill', value: [skillOf('孟获'), passiveId(guard, 2)] },
    { key: 'eliteSkill', value: [...eliteSkills] },
    { key: 'attackReward', value: [goods(marks, 60), goods(gold, 80_000), goods(ascensionPill, 15)] },
  ],

  qiQinQiZongDamageRewardRef: grades.map((bound, grade) => ({
    damageMin: grade ? grades[grade - 1] : 0,
    damageMax: bound - 1,
    reward: [
      goods(marks, 50 + 50 * grade),
      goods(diamonds, 20 + 20 * grade),
      ...(grade > 3 ? [goods(rareVoucher, grade - 3)] : []),
    ],
  })),

  qiQinQiZongRankRewardRef: rankTiers.map(([rangeMin, rangeMax, share]) => ({
    rangeMin,
    rangeMax,
    reward: [
      goods(diamonds, rounded(800 * share)),
      goods(marks, rounded(1200 * share)),
      goods(shardsOf5Stars, Math.ceil(40 * share)),
    ],
  })),

  gamePriceRef: numbers(1, 5).map(time => ({
    refId: eActivityCopyPrice.QIQINQIZONG * 1000 + time,
    type: eActivityCopyPrice.QIQINQIZONG,
    time,
    cost: [goods(diamonds, 30 + 20 * time)],
  })),

  ...bossRows(
    enemies.map(([name, body, type, skill, form]) => ({
      refId: monsterId(name),
      figure: figureId(name),
      name,
      body,
      type,
      skill,
      form,
      strength: [endlessLife, 2400, 400, 115],
    })),
  ),

  functionActOpenRef: [eventButton('qiqinqizong', '七擒', 530)],

  systemDescRef: [
    helpText(
      NormalInfoType.qiqinqizong,
      '七擒七纵',
      '每周一零时出征南中，至周日二十二时收兵，七日七擒，每日对手不同。',
      '精英关由一队出战；首领关迎战孟获，需两队并进，同名武将不可编入两队。',
      '每日可讨伐三次，次数用尽可以元宝添购；扫荡不入阵中，伤害与奖励照旧。',
      '收兵之时，按本周累计伤害与排名发放奖励，由驿站送达。',
    ),
    helpText(
      NormalInfoType.qiqinqizongYWL,
      '蛮族异闻录',
      '金环三结：洞主之首，掷环伤人，专破前军。',
      '董荼那：受恩而不战，终为孟获所杖。',
      '带来洞主：祝融之弟，善用毒箭。',
      '朵思大王：居秃龙洞，四泉皆毒，入者不还。',
      '孟获：南中之王，七擒七纵，方知天威。',
    ),
  ],
} satisfies Tables;
