import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { heroes } from './hero';
import { numbers, rounded } from './shared/curves';

const { gold, heroExperience } = Currency;

const highestStar = 15;
const highestLevel = 200;

/** Maximum level of each rank, and the number of unlocked skills including the basic attack. */
const ranks = [
  { maxLevel: 20, openSkill: 2 },
  { maxLevel: 40, openSkill: 3 },
  { maxLevel: 60, openSkill: 4 },
  { maxLevel: 80, openSkill: 4 },
  { maxLevel: 110, openSkill: 4 },
  { maxLevel: 150, openSkill: 5 },
  { maxLevel: highestLevel, openSkill: 5 },
];

/** Level from which prices rise faster, so that levels last until the second month. */
const lateLevels = 130;
/** Level from which prices rise even faster, so that gold and experience have a use until the campaign ends. */
const lastLevels = 190;
const priceFactor = (level: number): number =>
  Math.max(level / lateLevels, 1) ** 4 * Math.max(level / lastLevels, 1) ** 24;

/** Gold per level. From about level 70, it rises faster, because players earn gold faster than experience by then. */
const goldFor = (level: number): number => Math.max(100 * level ** 1.5, 12 * level ** 2);

/** Gold per star. It rises slowly for the last stars, which cost many heroes instead. */
const starGold = (star: number): number => 1500 * 1.9 ** Math.min(star, 12) * 1.5 ** Math.max(star - 12, 0);

export default {
  monsterExpRef: numbers(1, highestLevel).map(monsterLevel => ({
    monsterLevel,
    cost: [
      { refId: heroExperience, number: rounded(60 * monsterLevel ** 1.6 * priceFactor(monsterLevel)) },
      { refId: gold, number: rounded(goldFor(monsterLevel) * priceFactor(monsterLevel)) },
    ],
  })),

  monsterRankRef: heroes.flatMap(({ refId: monsterRefId }) =>
    ranks.map(({ maxLevel, openSkill }, rankRefId) => ({
      monsterRefId,
      rankRefId,
      maxLevel,
      openSkill,
      cost: [
        { refId: Item.ascensionPill, number: rounded(20 * 2.5 ** rankRefId) },
        { refId: gold, number: 10_000 * 2 ** rankRefId },
      ],
    })),
  ),

  // The maximum rank must allow the star's maximum level: otherwise, a new star could lower the level limit.
  monsterStarRankLimitRef: numbers(1, highestStar).map(star => {
    const levelMax = Math.min(40 + star * 16, highestLevel);
    const active = Math.min(Math.ceil(star / 2), 5);
    const passive = Math.max(active - 1, 1);
    return {
      monsterStarRefId: star,
      levelMax,
      rankMax: ranks.findIndex(({ maxLevel }) => maxLevel >= levelMax),
      skillLevel: [1, active, passive, passive, passive],
      desc: star % 2 && star > 1 && star < 10 ? `主动技能提升至${active}级` : '全属性大幅提升',
    };
  }),

  monsterStarRef: heroes.flatMap(({ refId: monsterRefId, initialStar }) =>
    numbers(initialStar, highestStar).map(star => ({
      monsterRefId,
      star,
      modelOrder: star < 6 ? 1 : 2,
      headOrder: star < 6 ? 1 : 2,
    })),
  ),

  // Up to the sixth star, a hero needs a copy of the same kind, later other heroes. The last stars need fewer heroes of
  // the same camp, because teams often have two heroes of one camp.
  monsterStarStuffRef: heroes.flatMap(({ refId: monsterRefId, initialStar, camp }) =>
    numbers(initialStar + 1, highestStar).map(star => ({
      monsterRefId,
      star,
      mainStuff: star <= 6 ? [{ star: star - 1, number: 1 }] : [],
      stuff: [
        { star: 5, number: star > 10 ? 2 : Math.min(star - 5, 4), camp },
        star > 10 ? { star: 5, number: 2 * (star - 4), camp: 0 } : { star: 4, number: star - 5, camp: 0 },
      ].filter(({ number }) => number > 0),
      cost: [
        { refId: gold, number: rounded(starGold(star)) },
        { refId: Item.ascensionPill, number: 100 * (star - 5) },
      ].filter(({ number }) => number > 0),
    })),
  ),
} satisfies Tables;
