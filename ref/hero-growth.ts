import type { Tables } from '#app/ref/ref-rows';
import { heroes } from './heroes';

const copper = 100001;
const experience = 100012;
const breakthrough = 200003;

const highestStar = 10;
const highestLevel = 200;

/** The highest level of each rank, and how many skills it opens with the common attack. */
const ranks = [
  { maxLevel: 20, openSkill: 2 },
  { maxLevel: 40, openSkill: 3 },
  { maxLevel: 60, openSkill: 4 },
  { maxLevel: 80, openSkill: 4 },
  { maxLevel: 110, openSkill: 4 },
  { maxLevel: 150, openSkill: 4 },
  { maxLevel: highestLevel, openSkill: 4 },
];

function numbers(first: number, last: number): number[] {
  return Array.from({ length: last - first + 1 }, (_, index) => first + index);
}

/** Rounded to two digits, as people write prices. */
function round(amount: number): number {
  return Number(amount.toPrecision(2));
}

export default {
  monsterExpRef: numbers(1, highestLevel).map(monsterLevel => ({
    monsterLevel,
    cost: [
      { refId: experience, number: round(60 * monsterLevel ** 1.6) },
      { refId: copper, number: round(100 * monsterLevel ** 1.5) },
    ],
  })),

  monsterRankRef: heroes.flatMap(([monsterRefId]) =>
    ranks.map(({ maxLevel, openSkill }, rankRefId) => ({
      monsterRefId,
      rankRefId,
      maxLevel,
      openSkill,
      cost: [
        { refId: breakthrough, number: 20 * 3 ** rankRefId },
        { refId: copper, number: 10_000 * 2 ** rankRefId },
      ],
    })),
  ),

  monsterStarRankLimitRef: numbers(1, highestStar).map(star => ({
    monsterStarRefId: star,
    levelMax: Math.min(40 + star * 16, highestLevel),
    rankMax: Math.min(Math.ceil(star / 1.5), ranks.length - 1),
    skillLevel: [
      1,
      Math.ceil(star / 2),
      Math.max(Math.ceil(star / 2) - 1, 1),
      Math.max(Math.ceil(star / 2) - 1, 1),
    ],
    desc: `等级上限提高至${Math.min(40 + star * 16, highestLevel)}级`,
  })),

  monsterStarRef: heroes.flatMap(([monsterRefId, , , initialStar]) =>
    numbers(initialStar, highestStar).map(star => ({
      monsterRefId,
      star,
      modelOrder: star < 6 ? 1 : 2,
      headOrder: star < 6 ? 1 : 2,
    })),
  ),

  // Up to six stars a hero needs himself once more, then only others of his camp.
  monsterStarStuffRef: heroes.flatMap(([monsterRefId, , , initialStar]) =>
    numbers(initialStar + 1, highestStar).map(star => ({
      monsterRefId,
      star,
      mainStuff: star <= 6 ? [{ star: star - 1, number: 1 }] : [],
      stuff: [
        {
          star: Math.min(star - 1, 5),
          number: Math.max(star - 4, 1),
          camp: Math.floor(monsterRefId / 100) % 10,
        },
      ],
      cost: [{ refId: copper, number: 10_000 * 2 ** star }],
    })),
  ),
} satisfies Tables;
