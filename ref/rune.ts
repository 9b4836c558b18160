/*
 * Calculates the rune tables from a few short lists. The position of a rune in `kinds` is its
 * order, which runs through ids, attribute values, costs and fusion. Attributes are multiplied out
 * over kinds, possible attributes and rolls, while skills get one row per grade. Fusion leads from
 * white up to red, and six refining steps turn a red rune into a golden one. Changing the order of
 * a list therefore changes ids in several tables.
 */
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE, JumpId } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { numbers, rounded } from './shared/curves';
import { runeSkillId } from './shared/gear-skills';
import { goods } from './shared/goods';
import { runeGoods } from './shared/rune-goods';
import { joined, passiveSkill, skillRows } from './shared/skill-rows';

const { atk, def, maxHp, speed, critRate, critDamage, hitRate, dodgeRate } = AttributeType;
const { damageAdd, damageDel, control, resistControl, treatment } = AttributeType;

const { dust, chain, pearl } = runeGoods;

/** Runes from white to gold. The first ones are fused, golden ones come from refining. */
const kinds = [
  { name: '凡星', colour: 'bai', attributes: 1, skills: 0, skillGrades: [0, 0] },
  { name: '文曲', colour: 'lu', attributes: 2, skills: 0, skillGrades: [0, 0] },
  { name: '武曲', colour: 'lan', attributes: 2, skills: 0, skillGrades: [0, 0] },
  { name: '廉贞', colour: 'zi', attributes: 2, skills: 1, skillGrades: [1, 2] },
  { name: '破军', colour: 'cheng', attributes: 3, skills: 1, skillGrades: [2, 3] },
  { name: '贪狼', colour: 'hong', attributes: 4, skills: 2, skillGrades: [3, 4] },
  { name: '紫微', colour: 'jin', attributes: 4, skills: 2, skillGrades: [4, 5] },
] satisfies { name: string; colour: string; attributes: number; skills: number; skillGrades: number[] }[];
/**
 * Positions in `kinds`, counted from 1. They have to follow if a kind is added or moved.
 */
const [red, gold] = [6, 7];

/**
 * Also used by the chests and by the fusion and refining tables, so rune ids are calculated in
 * this one place: 1000001 for white up to 1000007 for gold.
 */
export const runeId = (order: number): number => 1_000_000 + order;

/** Possible attributes with the value for a red rune. `isPart` marks percentages of the hero's own value. */
const chances: [name: string, type: AttributeType, amount: number, isPart?: true][] = [
  ['攻击', atk, 1200],
  ['生命', maxHp, 12_000],
  ['防御', def, 600],
  ['速度', speed, 24],
  ['暴击率', critRate, 600],
  ['暴击伤害', critDamage, 1500],
  ['命中率', hitRate, 600],
  ['闪避率', dodgeRate, 500],
  ['伤害加成', damageAdd, 500],
  ['伤害减免', damageDel, 500],
  ['控制率', control, 600],
  ['抗控率', resistControl, 600],
  ['攻击', atk, 500, true],
  ['生命', maxHp, 500, true],
];
/** Variation of the values. */
const rolls = [0.8, 1, 1.2];

/**
 * Gives 7 kinds × 14 attributes × 3 rolls = 294 rows.
 */
const runePropertyRef = kinds.flatMap((_kind, index) =>
  chances.flatMap(([name, type, amount, isPart], at) =>
    rolls.map((roll, luck) => {
      const order = index + 1;
      // The listed amount holds for a red rune with the middle roll, where the factor is 1. Attack
      // of 1,200 becomes 68 on a white rune and 1,536 on a golden one. The lower limit of 1 keeps
      // a small amount on a low rune from rounding to nothing.
      const value = Math.max(Math.round(amount * roll * (order / red) ** 1.6), 1);
      // A part of the hero's own value goes into `addValue`, a plain amount into `incValue`. Both
      // use the same attribute type, so the field alone tells them apart.
      const effect: AttributeEffect = isPart ? { type, addValue: value } : { type, incValue: value };
      // Decides how the text shows the value. Rates are stored in hundredths of a percent even
      // when they aren't marked `isPart`, so a hit rate of 600 reads 6%. Plain attack, health,
      // defence and speed are shown as they are.
      const isShare = isPart || ![atk, maxHp, def, speed].includes(type);
      // The id consists of order, attribute and roll: the highest roll of the critical rate on a
      // red rune is 6000 + 40 + 3 = 6043. Attack and health are listed twice, so the position is
      // used and not the type.
      return {
        refId: order * 1000 + at * 10 + luck + 1,
        order,
        effect: [effect],
        dec: `${name}+${isShare ? `${value / 100}%` : value}`,
      };
    }),
  ),
);

/** Passive skills of runes. */
const skills: [name: string, icon: string, text: string, percentage: number, raises: AttributeType][] = [
  ['势如破竹', '攻', '攻击提高N%', 10, atk],
  ['气吞山河', '水', '生命提高N%', 10, maxHp],
  ['铁壁铜墙', '盾', '防御提高N%', 14, def],
  ['疾风骤雨', '风', '速度提高N%', 6, speed],
  ['奔雷破阵', '雷', '物理伤害提高N%', 10, AttributeType.pAtkdamage],
  ['天火燎原', '火', '法术伤害提高N%', 10, AttributeType.mAtkdamage],
  ['七杀绝命', '斩', '暴击伤害提高N%', 20, critDamage],
  ['不动如山', '心如磐石', '受到的伤害降低N%', 8, damageDel],
  ['星移斗转', '星命觉醒', '闪避率提高N%', 8, dodgeRate],
  ['回春妙手', '疗', '治疗效果提高N%', 14, treatment],
];
/**
 * Must not be lower than the best grade in `kinds`, which is 5 for gold. It sets the number of
 * grades in both the skill rows and the scores.
 */
const highestGrade = 5;

/**
 * `firstId` is the id that `runeSkillRef` gives to grade 1 of the same skill, so both depend on
 * the order of `skills`.
 */
const skillLists = skills.map(([name, icon, text, percentage, raises], index) =>
  skillRows({
    name,
    icon: `技能_${icon}`,
    text,
    percentage,
    firstId: runeSkillId(index),
    skillType: passiveSkill,
    levels: highestGrade,
    raises,
  }),
);

/** Steps of refining a red rune into a golden one. */
const steps: [text: string, type: AttributeType, addValue: number][] = [
  ['生命提升3%', maxHp, 300],
  ['攻击提升3%', atk, 300],
  ['防御提升5%', def, 500],
  ['速度提升2%', speed, 200],
  ['生命再提升5%', maxHp, 500],
  ['攻击再提升5%', atk, 500],
];

/**
 * `counts` collects what is left of a kind, the numbers of attributes and skills, and passes both
 * into the row under the same names.
 */
const runeRef: RefRow<'runeRef'>[] = kinds.map(({ name, colour, skillGrades, ...counts }, index) => {
  const order = index + 1;
  // Splitting gives dust that grows with the square of the order, 72 for red before rounding,
  // while recasting takes 2 per order, 12 for red. The set removes the second mention of attack
  // and health, which leaves 12 names. A kind without skills gets an empty text.
  return {
    ...counts,
    refId: runeId(order),
    key: `rune_${colour}_se_fu_wen`,
    name: `${name}天命`,
    icon: `道具_${name}天命`,
    tips: '作用于:武将天命',
    desc: '佩戴在武将身上，可得随机的属性与天命技能。',
    order,
    skillGrades: skillGrades as [number, number],
    refineCost: [goods(dust, 2 * order), goods(Currency.gold, rounded(2000 * order ** 2))],
    split: [
      goods(dust, rounded(2 * order ** 2)),
      // Part of the refining costs.
      ...(order === gold ? [goods(pearl, 80)] : []),
    ],
    possibleAttributes: `随机属性${counts.attributes}条：${[...new Set(chances.map(([each]) => each))].join('、')}`,
    possibleSkills: counts.skills
      ? `天命技能${counts.skills}个：${skills.map(([skill]) => skill).join('、')}`
      : '',
    obtainMethod: [JumpId.runeCopy, eCARD_FUNCTION_TYPE.mainShop],
  };
});

/**
 * Fusion stops at `red - 1`, so the best result is red and gold is left to refining. Two runes
 * succeed at 4,000 of 10,000, and each further one adds 2,000 until five are certain. `refineLuck`
 * leaves out kinds without skills: order 4 gets 40 times and grade 2, red 60 times and grade 4.
 */
export default {
  runeRef,
  runePropertyRef,

  runeSkillRef: skills.flatMap((_skill, index) =>
    numbers(1, highestGrade).map(level => ({
      skillId: runeSkillId(index) + level - 1,
      score: 200 * level ** 2,
      level,
    })),
  ),

  runeLevelUpRef: steps.map(([desc, type, addValue], index) => {
    const number = index + 1;
    // Compared with the length of the list, so a step added at the end becomes the one that leads
    // to gold.
    const isLast = number === steps.length;
    // The first five steps keep the red id and add their number to the name; the sixth switches to
    // the golden id and drops the suffix. The steps cost 5 to 30 pearls, 105 in total, of which
    // splitting a golden rune returns 80.
    return {
      number,
      refId: runeId(isLast ? gold : red),
      cost: [goods(pearl, 5 * number), goods(Currency.gold, 200_000 * number)],
      desc,
      nameSuffix: isLast ? '' : `${number}`,
      effect: [{ type, addValue }],
    };
  }),

  runeComposeRef: numbers(1, red - 1).flatMap(costOrder =>
    numbers(2, 5).map(composeCostCount => ({
      costOrder,
      composeCostCount,
      successRate: composeCostCount === 5 ? 10_000 : 2000 * composeCostCount,
      levelLimit: 36 + 4 * costOrder,
      cost: [goods(Currency.gold, rounded(5000 * costOrder ** 2))],
      targetItem: runeId(costOrder + 1),
    })),
  ),

  runeConfigRef: [
    { key: 'lockOneConsume', value: [goods(chain, 1)] },
    {
      key: 'refineLuck',
      value: Object.fromEntries(
        runeRef
          .filter(rune => rune.skills)
          .map(({ order = 0, skillGrades: [, best] }) => [order, { times: 10 * order, skillQuality: best }]),
      ),
    },
  ],

  constantConfigRef: [
    { key: 'runeFuseCost', value: [goods(Currency.runeLuck, 1000)] },
    { key: 'runeFuseReward', value: [goods(runeId(red), 1)] },
  ],

  ...joined(skillLists),
} satisfies Tables;
