import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';
import { activeId } from './shared/hero-skills';

/** What four pieces of a suit give: a skill like this hero's, or the same attribute once more. */
const suits: readonly { name: string; attribute: number; hero?: number }[] = [
  { name: '青龙', attribute: 3, hero: 800205 },
  { name: '白虎', attribute: 2 },
];

/** The four pieces of each suit, and the attribute that each raises most. */
const pieces = [
  { name: '佩', attribute: 3, amount: 120 },
  { name: '环', attribute: 2, amount: 1500 },
  { name: '坠', attribute: 5, amount: 80 },
  { name: '印', attribute: 3, amount: 90 },
];

const mostStars = 5;
const stars = numbers(1, mostStars);
const suitId = (index: number): number => 1_901_000 + 1000 * index;

export default {
  decorationRef: suits.flatMap((suit, index) =>
    pieces.flatMap((piece, slot) =>
      stars.map(star => ({
        refId: suitId(index) + 10 * (slot + 1) + star,
        name: suit.name + piece.name,
        icon: `灵饰_${piece.name}_佩`,
        tips: '作用于:武将灵饰',
        desc: `${suit.name}四件灵饰之一，集齐可得其护佑。`,
        type: slot + 1,
        star,
        quality: 3,
        precious: Math.min(star + 2, 6),
        sameRefId: suitId(index) + 10 * (slot + 1),
        sameLevel: star,
        suitRefId: suitId(index),
        suitTip: `${suit.name}套装`,
        suitNameRefId: index + 1,
        baseEffect: [{ type: piece.attribute, incValue: piece.amount * star }],
        refine: 1,
        swap: 1,
        isShow: 1,
      })),
    ),
  ),

  decorationSuitRef: suits.flatMap(({ attribute, hero }, index) =>
    stars.flatMap(star =>
      [2, 4].map(number => ({
        refId: suitId(index),
        star,
        number,
        // Four pieces have the effect of two, and without a skill twice of it.
        effect: [{ type: attribute, incValue: 200 * star * (hero ? 1 : number / 2) }],
        skill: hero && number === 4 ? activeId(hero) + star - 1 : 0,
        suitNameId: hero ? index + 1 : 0,
      })),
    ),
  ),
} satisfies Tables;
