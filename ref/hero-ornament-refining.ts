/*
 * Derives the random attributes an ornament can have, with their first value, growth and limit,
 * and the costs of refining and swapping. Each slot offers the common attributes followed by four
 * of its own, and the whole set is repeated per star with scaled values. Positions in the joined
 * list enter the ids, so adding a common attribute also shifts the ids of those that belong to a
 * slot.
 */
import { AttributeType } from '#app/enum/fight';
import { Currency } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { numbers } from './shared/curves';
import { goods } from './shared/goods';
import { ornamentGoods } from './shared/hero-ornament-goods';

const { whetstone, jade, charm } = ornamentGoods;
const { atk, def, maxHp, speed, critRate, critDamage, damageAdd, damageDel } = AttributeType;

/** A possible attribute: its initial value, the increase per refining, and its limit. */
interface Chance {
  type: AttributeType;
  value: 'incValue' | 'addValue';
  begins: number;
  grows: number;
  ends: number;
}

/**
 * The three numbers apply to one star. The last argument selects the field of the effect that
 * carries the amount, which lets atk and maxHp occur twice, once as incValue and once as addValue.
 */
const chance = (
  type: AttributeType,
  [begins, grows, ends]: readonly [number, number, number],
  value: Chance['value'] = 'incValue',
): Chance => ({ type, value, begins, grows, ends });

/**
 * From 10, it takes 19 increases of 10 to reach the limit of 200.
 */
const percent = [10, 10, 200] as const;
/** Values for HP: one point of attack corresponds to five of HP. */
const lives = [1270, 110, 7100] as const;

/**
 * The fixed values of atk, maxHp and def all reach their limit after 53 increases, for instance
 * 254 + 53 * 22 = 1420. A change to one of the three numbers should keep this in step.
 */
const forAll = [
  chance(atk, [254, 22, 1420]),
  chance(maxHp, lives),
  chance(speed, [1, 0.625, 10]),
  chance(atk, percent, 'addValue'),
  chance(maxHp, percent, 'addValue'),
  chance(def, [127, 11, 710]),
];

/** Additional attributes by slot. */
const ofSlots = [
  [critRate, critDamage, damageAdd, AttributeType.pAtkdamage],
  [AttributeType.treatment, AttributeType.beTreated, AttributeType.resistCrit, damageDel],
  [critRate, AttributeType.hitRate, AttributeType.control, AttributeType.mAtkdamage],
  [AttributeType.dodgeRate, AttributeType.resistControl, AttributeType.pImmunity, AttributeType.mImmunity],
].map(types => types.map(type => chance(type, percent)));

const slots = numbers(1, 4);
const stars = numbers(1, 5);
/** Each star raises all values by 25 %. */
const growth = (star: number): number => 1 + (star - 1) / 4;

/**
 * The computed key comes last, so it overwrites one of the two zeros. Rounding happens here: speed
 * at two stars begins at 1.25 and is stored as 1, while incAttribute in the rows keeps its
 * fraction.
 */
const effect = ({ type, value }: Chance, amount: number): AttributeEffect => ({
  type,
  incValue: 0,
  addValue: 0,
  [value]: Math.round(amount),
});

/**
 * A refId joins star, slot and position: two stars, slot 3 and the first attribute give 2301. The
 * attributeType leaves out the star and is 301, so an attribute keeps its number across stars.
 */
export default {
  decorationRefineRef: stars.flatMap(star =>
    slots.flatMap(slot =>
      [...forAll, ...ofSlots[slot - 1]].map((each, index) => ({
        refId: star * 1000 + slot * 100 + index + 1,
        type: slot,
        star,
        attributeType: slot * 100 + index + 1,
        incAttribute: each.grows * growth(star),
        weight: 100,
        baseAttribute: [effect(each, each.begins * growth(star))],
        limitValue: [effect(each, each.ends * growth(star))],
      })),
    ),
  ),

  decorationSwapRef: stars.flatMap(star => [
    { star, type: 0, cost: [goods(jade, 10 * star)] },
    { star, type: 1, cost: [goods(jade, 20 * star), goods(Currency.gold, 100_000 * star)] },
  ]),

  decorationConfigRef: [
    { key: 'strengthCostRefId', value: whetstone },
    {
      key: 'qualityRefineConsume',
      value: Object.fromEntries(
        [2, 3].map(quality => [quality, [goods(jade, 2 * quality), goods(Currency.gold, 10_000 * quality)]]),
      ),
    },
    { key: 'refineLockConsume', value: { 1: [goods(charm, 1)], 2: [goods(charm, 3)] } },
  ],
} satisfies Tables;
