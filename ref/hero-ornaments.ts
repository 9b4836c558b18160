/*
 * Generates the ornaments and what strengthens them: a row per suit, quality, slot and star, the
 * bonuses of suits, the effects and costs of levels, the costs of stars, and the skills of suits.
 * All of it is expanded from the suits and the pieces, whose positions enter the ids. Reordering
 * either list would therefore give existing ids to other ornaments, both here and in the shop,
 * which computes ids with the same function.
 */
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { numbers, rounded } from './shared/curves';
import { suitSkillId } from './shared/gear-skills';
import { ornamentGoods } from './shared/hero-ornament-goods';
import { joined, passiveSkill, skillRows } from './shared/skill-rows';

const { atk, def, maxHp, speed, critRate, hitRate, damageDel } = AttributeType;

const { whetstone } = ornamentGoods;

interface Suit {
  name: string;
  /** Attribute that two pieces raise, and the amount per star. In suits without a skill, four pieces double it. */
  attribute: AttributeType;
  /**
   * With 200, a suit at three stars gives 600 for two pieces. Four pieces give 1200 if the suit
   * has no skill.
   */
  amount: number;
  /** Skill of four pieces. */
  skill?: { name: string; text: string; percentage: number; raises: AttributeType };
}

/**
 * New suits belong at the end, because the index determines the ids of ornaments, suits and
 * skills.
 */
export const suits: readonly Suit[] = [
  {
    name: '攻击',
    attribute: atk,
    amount: 200,
    skill: { name: '攻无不克', text: '攻击提高N%', percentage: 8, raises: atk },
  },
  { name: '防御', attribute: def, amount: 200 },
  {
    name: '回春',
    attribute: maxHp,
    amount: 1500,
    skill: { name: '妙手回春', text: '治疗效果提高N%', percentage: 15, raises: AttributeType.treatment },
  },
  { name: '暴击', attribute: critRate, amount: 80 },
  {
    name: '自愈',
    attribute: maxHp,
    amount: 1500,
    skill: { name: '百战自愈', text: '受到的治疗提高N%', percentage: 15, raises: AttributeType.beTreated },
  },
  {
    name: '破甲',
    attribute: atk,
    amount: 150,
    skill: { name: '破甲穿心', text: '物理伤害提高N%', percentage: 10, raises: AttributeType.pAtkdamage },
  },
  {
    name: '火焰',
    attribute: atk,
    amount: 150,
    skill: { name: '火烧连营', text: '法术伤害提高N%', percentage: 10, raises: AttributeType.mAtkdamage },
  },
  {
    name: '守护',
    attribute: maxHp,
    amount: 1500,
    skill: { name: '铁壁守护', text: '受到的伤害降低N%', percentage: 8, raises: damageDel },
  },
  { name: '庇护', attribute: damageDel, amount: 60 },
  {
    name: '反伤',
    attribute: def,
    amount: 150,
    skill: { name: '以守反攻', text: '伤害提高N%', percentage: 8, raises: AttributeType.damageAdd },
  },
  {
    name: '英勇',
    attribute: atk,
    amount: 150,
    skill: { name: '怒发冲冠', text: '暴击伤害提高N%', percentage: 20, raises: AttributeType.critDamage },
  },
  { name: '穿透', attribute: hitRate, amount: 80 },
];

/** The pieces by slot, with their attributes at the first star. */
export const pieces: readonly { name: string; gives: readonly AttributeEffect[] }[] = [
  { name: '玉佩', gives: [{ type: atk, incValue: 300 }] },
  { name: '项链', gives: [{ type: maxHp, incValue: 1500 }] },
  { name: '戒指', gives: [{ type: def, incValue: 150 }] },
  {
    name: '腰带',
    gives: [
      { type: maxHp, incValue: 900 },
      { type: speed, incValue: 4 },
    ],
  },
];

const stars = numbers(1, 5);
/** Factor for the attributes by quality. */
const worth: Readonly<Record<number, number>> = { 1: 0.4, 2: 0.7, 3: 1 };
const qualities = Object.keys(worth).map(Number);
/**
 * Serves as the default quality and as the zero point for quality in the ids. A new, higher
 * quality would shift the ids of all existing ones.
 */
const best = Math.max(...qualities);
/**
 * Ten levels add 0.9 of a star's value. From twelve levels on, the sum would exceed what the next
 * star gives, and rising a star would weaken the ornament.
 */
const highestLevel = 10;
/**
 * Increase per level, as a share of a star's value. The next star, which resets the level, gives a little more than all
 * levels.
 */
const perLevel = 0.09;

/**
 * The suit counts from 0 and has 1000 ids. For suit 2, slot 3, four stars and quality 2,
 * ornamentId gives 1_901_000 + 2000 + 100 + 30 + 4 = 1_903_134. Slot and star have one digit each,
 * so neither may exceed 9.
 */
const suitId = (suit: number): number => 1_901_000 + 1000 * suit;

/**
 * Returns the id of an ornament.
 *
 * @param slot - from 1
 */
export const ornamentId = (suit: number, slot: number, star: number, quality = best): number =>
  suitId(suit) + 100 * (best - quality) + 10 * slot + star;

/**
 * Keeps only type and incValue: a missing incValue counts as 0, and an addValue would be lost.
 */
const grown = (effects: readonly AttributeEffect[], factor: number): AttributeEffect[] =>
  effects.map(({ type, incValue = 0 }) => ({ type, incValue: Math.round(incValue * factor) }));

/** Suits with a skill come first. */
const signs = [...suits].sort((left, right) => Number(!left.skill) - Number(!right.skill));

/**
 * The number of stars multiplies the base values: a 玉佩 of quality 2 with three stars gives 300 * 3
 * * 0.7 = 630 attack. The precious value starts at the quality and rises by one per star up to the
 * fourth, so quality 3 runs through 3, 4, 5, 6 and 6. Star 0, which no ornament has, gives
 * sameRefId one value for all stars of a piece. The lookup in signs works because sorting a copy
 * keeps the same suit objects.
 */
const decorationRef: RefRow<'decorationRef'>[] = suits.flatMap((suit, index) =>
  qualities.flatMap(quality =>
    pieces.flatMap(({ name, gives }, place) =>
      stars.map(star => ({
        refId: ornamentId(index, place + 1, star, quality),
        name: `${star}星${suit.name}${name}`,
        icon: `灵饰_${suit.name}${name}`,
        tips: '作用于:武将灵饰',
        desc: `${suit.name}套装之一，集齐四件可得其护佑。`,
        type: place + 1,
        star,
        quality,
        precious: Math.min(star + quality - 1, quality + 3),
        sameRefId: ornamentId(index, place + 1, 0, quality),
        sameLevel: suit.skill ? 2 : 1,
        suitRefId: suitId(index),
        suitTip: `${suit.name}套装`,
        suitNameRefId: signs.indexOf(suit) + 1,
        baseEffect: grown(gives, star * worth[quality]),
        underEffect: quality === best && star > 3 ? ['ui://灵饰_特效/组件_特效_灵饰_底光'] : undefined,
        iconEffect: quality === best && star > 4 ? ['ui://灵饰_特效/组件_特效_灵饰_流光'] : undefined,
        refine: Number(quality > 1),
        swap: Number(quality > 1),
        isShow: Number(quality === best),
        obtainMethod: [
          eCARD_FUNCTION_TYPE.ZHENGZHAN,
          eCARD_FUNCTION_TYPE.yilingzhizhan,
          eCARD_FUNCTION_TYPE.lingshi,
        ],
      })),
    ),
  ),
);

/**
 * The rows of a suit share one refId and differ by star and number. The id of the skill rises with
 * the star, from the first id at one star to the first plus 4 at five, so skillRows must provide
 * at least five consecutive levels. Suits without a skill get 0 for both the skill and the name.
 */
const decorationSuitRef = suits.flatMap(({ attribute, amount, skill }, index) =>
  stars.flatMap(star =>
    [2, 4].map(number => ({
      refId: suitId(index),
      star,
      number,
      effect: [{ type: attribute, incValue: amount * star * (skill ? 1 : number / 2) }],
      skill: skill && number === 4 ? suitSkillId(index) + star - 1 : 0,
      suitNameId: skill ? signs.indexOf(suits[index]) + 1 : 0,
    })),
  ),
);

const skills = suits.flatMap(({ skill }, index) => {
  // Skipping here rather than filtering the suits beforehand keeps the index equal to the one in
  // decorationSuitRef, on which the skill ids depend.
  if (!skill) return [];
  return skillRows({ ...skill, firstId: suitSkillId(index), skillType: passiveSkill });
});

/**
 * The effect of a level covers all levels up to it: for the best 玉佩, 27 attack at level 1 and 270
 * at level 10, whatever its star. Only the cost depends on the star: 2 * 2 * 3 * 10 = 120
 * whetstones for level 10 at two stars and quality 3. The costs of stars are keyed by the star to
 * be reached, so they begin at 2.
 */
export default {
  decorationRef,
  decorationSuitRef,

  decorationIntensifyRef: pieces.flatMap(({ gives }, place) =>
    stars.flatMap(star =>
      qualities.flatMap(quality =>
        numbers(1, highestLevel).map(level => ({
          type: place + 1,
          star,
          quality,
          level,
          effect: grown(gives, perLevel * level * worth[quality]),
          cost: [{ refId: whetstone, number: 2 * star * quality * level }],
        })),
      ),
    ),
  ),

  decorationStarRef: qualities.flatMap(quality =>
    stars.slice(1).map(star => ({
      quality,
      star,
      cost: [
        { refId: whetstone, number: rounded(40 * quality * star ** 2) },
        { refId: Currency.gold, number: rounded(20_000 * quality * star ** 2) },
      ],
    })),
  ),

  ...joined(skills),
} satisfies Tables;
