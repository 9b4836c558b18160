/*
 * Generates the tables of tallies, from their attributes and intensifying costs to splitting and
 * composing. Nearly all rows are computed from `qualities`, with `quality - 2` as the multiplier:
 * 1 for blue up to 4 for red. `tallyId` ties the tables together, because recipes find their
 * ingredients by arithmetic on ids.
 */
import { AttributeType } from '#app/enum/fight';
import { JumpId } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { numbers } from './shared/curves';
import { goods } from './shared/goods';

const { atk, def, maxHp, speed, critRate, critDamage, damageAdd, damageDel } = AttributeType;

/**
 * Ids of the two materials: `bronze` is spent on intensifying and composing and comes back from
 * splitting, while `jade` pays for refining.
 */
export const [bronze, jade] = [200_360, 200_361];

/** Qualities from blue. Higher ones have more levels and more attributes from refining. */
export const qualities = [
  { quality: 3, colour: '蓝色', names: ['征南', '镇北', '平东'], intensify: 15, refine: 0 },
  { quality: 4, colour: '紫色', names: ['骁骑', '虎贲', '羽林'], intensify: 20, refine: 1 },
  { quality: 5, colour: '橙色', names: ['破虏', '荡寇', '定远'], intensify: 25, refine: 2 },
  { quality: 6, colour: '红色', names: ['破军', '镇国', '天策'], intensify: 30, refine: 3 },
];

/** Higher qualities must have higher ids. */
export const tallyId = (quality: number, kind: number): number => 2_400_001 + (quality - 3) * 10 + kind;

/** Attributes of the three kinds, per step of quality. */
const gifts: AttributeEffect[][] = [
  [
    { type: atk, incValue: 300 },
    { type: speed, incValue: 4 },
  ],
  [
    { type: maxHp, incValue: 3000 },
    { type: def, incValue: 150 },
  ],
  [
    { type: def, incValue: 150 },
    { type: speed, incValue: 6 },
  ],
];

/**
 * The position in `names` is the kind, which also picks the entry of `gifts`; a fourth name
 * without a fourth entry there would throw on loading. A red tally of the first kind gets 300 * 4
 * = 1200 attack and 4 * 4 = 16 speed.
 */
const catillaRef: RefRow<'catillaRef'>[] = qualities.flatMap(({ quality, colour, names }) =>
  names.map((name, kind) => ({
    refId: tallyId(quality, kind),
    name: `${name}虎符`,
    icon: `道具_${colour}虎符`,
    tips: '作用于:武将虎符',
    desc: '两符相合，方可调兵。每名武将可佩戴一枚。',
    quality,
    baseEffect: gifts[kind].map(({ type, incValue = 0 }) => ({ type, incValue: incValue * (quality - 2) })),
    obtainMethod: [JumpId.captureCityShop],
  })),
);

/**
 * Intensity 0 has a row too, with no effect and no cost. At intensity 10 a purple tally costs
 * round(2 * 2 * 10 ** 1.2) = 63 bronze and 400,000 gold. Splitting returns 20, 60, 180 or 540
 * bronze by quality. Composing relies on the step of 10 in `tallyId`: 2,400,012 takes three of
 * 2,400,002 and 50 bronze, and the bronze triples with each further quality. Blue is filtered out
 * because `refId - 10` would match no tally.
 */
export default {
  catillaRef,

  catillaQualityRef: qualities.map(({ quality, intensify, refine }) => ({
    refId: quality,
    intensify,
    refine,
  })),

  catillaIntensifyRef: qualities.flatMap(({ quality, intensify: highest }) =>
    numbers(0, highest).map(intensify => ({
      intensify,
      quality,
      baseEffect: intensify
        ? [
            { type: atk, incValue: 20 * intensify * (quality - 2) },
            { type: maxHp, incValue: 200 * intensify * (quality - 2) },
          ]
        : [],
      cost: intensify
        ? [
            goods(bronze, Math.round(2 * (quality - 2) * intensify ** 1.2)),
            goods(Currency.gold, 20_000 * intensify * (quality - 2)),
          ]
        : [],
    })),
  ),

  catillaConfigRef: [
    { key: 'randPropsInfo', value: { 5: 1, 12: 2, 20: 3 } },
    {
      key: 'randPropsRange',
      value: {
        [atk]: [400, 1200],
        [maxHp]: [4000, 12_000],
        [def]: [200, 600],
        [speed]: [8, 24],
        [critRate]: [200, 600],
        [critDamage]: [500, 1500],
        [damageAdd]: [200, 600],
        [damageDel]: [200, 600],
      },
    },
    { key: 'refineCost', value: [goods(jade, 5), goods(Currency.gold, 100_000)] },
    {
      key: 'splitReward',
      value: Object.fromEntries(
        qualities.map(({ quality }) => [quality, [goods(bronze, 20 * 3 ** (quality - 3))]]),
      ),
    },
  ],

  /** Three tallies of a kind make one of the next quality. */
  composeRef: catillaRef
    .filter(({ quality = 0 }) => quality > 3)
    .map(({ refId, quality = 0 }) => ({
      refId,
      type: 7,
      consumeGoods: [goods(refId - 10, 3), goods(bronze, 50 * 3 ** (quality - 4))],
      targetGoods: [{ refId }],
      showGoods: refId,
    })),
} satisfies Tables;
