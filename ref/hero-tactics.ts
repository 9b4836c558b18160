/*
 * Crosses six arts with three volumes into eighteen books and derives their skills, book rows,
 * upgrade costs, pages and shop offer. `books` is computed once and exported. Its `skillId` links
 * both sides: it is the first id of the skill rows and the skill that the book row names. Ids
 * depend on positions in `arts` and `volumes`, so new arts belong at the end.
 */
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';
import { item } from './shared/goods';
import { joined, passiveSkill, skillRows } from './shared/skill-rows';
import { fromLevel, itemShop, wareRow, weekly } from './shared/wares';

const { gold, diamonds } = Currency;
/**
 * The level passed to fromLevel for the shop offer, and the item id of the torn pages that pay for
 * upgrades.
 */
const [shopLevel, pages] = [20, 200_467];

/** The arts of war with their attributes. Each has three volumes of increasing quality. */
const arts: [name: string, picture: string, attribute: AttributeType, words: string][] = [
  ['破阵', '破', AttributeType.damageAdd, '造成的伤害提高N%'],
  ['铁壁', '坚壁', AttributeType.damageDel, '受到的伤害降低N%'],
  ['惊雷', '雷', AttributeType.critRate, '暴击率提高N%'],
  ['疾风', '疾风', AttributeType.dodgeRate, '闪避率提高N%'],
  ['连弩', '箭', AttributeType.hitRate, '命中率提高N%'],
  ['固守', '守护', AttributeType.critDel, '受到的暴击率降低N%'],
];

/**
 * Upgrade costs are generated per volume but keyed by quality, so two volumes with the same
 * quality would produce duplicate rows.
 */
const volumes = [
  { name: '上卷', quality: 4, percentage: 4 },
  { name: '中卷', quality: 5, percentage: 7 },
  { name: '下卷', quality: 6, percentage: 11 },
];

export const books = arts.flatMap(([art, picture, attribute, words], index) =>
  volumes.map(({ name, quality, percentage }, volume) => {
    // The tens hold the art and the last digit the volume, both from 1: the first book is 1300011,
    // the last 1300063.
    const refId = 1_300_000 + (index + 1) * 10 + volume + 1;
    // Book 1300011 gives 11 and so skill 740111, and 1300063 gives 740631. Neighbouring volumes
    // are ten ids apart, which leaves room for the five levels of a skill.
    const skillId = 740_001 + (refId % 1000) * 10;
    return { refId, name: `${art}${name}`, art, picture, attribute, words, quality, percentage, skillId };
  }),
);

/**
 * Five skill levels per book, hence four rows of upgrade costs per quality.
 */
const highestLevel = 5;

/**
 * With `quality - 3` as factor, the step from level 1 costs 5 pages and 50,000 gold at quality 4,
 * and the step from level 4 costs 60 pages and 600,000 gold at quality 6. The description puts the
 * percentage of the volume in place of the N, the same number that skillRows receives.
 */
export default {
  ...joined(
    books.map(({ skillId, art, picture, attribute, words, percentage }) =>
      skillRows({
        firstId: skillId,
        name: art,
        icon: `技能_${picture}`,
        text: words,
        percentage,
        skillType: passiveSkill,
        levels: highestLevel,
        raises: attribute,
      }),
    ),
  ),

  tacticsRef: books.map(({ refId, name, picture, words, quality, percentage, skillId }) => ({
    refId,
    name,
    icon: `兵书_${picture}`,
    precious: quality,
    order: quality,
    tips: '作用于:武将',
    desc: `研读后，武将${words.replace('N', String(percentage))}。`,
    skillId: [skillId],
  })),

  // Costs of the next level.
  tacticsLevelRef: volumes.flatMap(({ quality }) =>
    numbers(1, highestLevel - 1).map(level => ({
      quality,
      level,
      cost: [
        { refId: pages, number: 5 * (quality - 3) * level },
        { refId: gold, number: 50_000 * (quality - 3) * level },
      ],
    })),
  ),

  itemRef_2: [
    item(pages, '兵书残页', 4, '补全批注所用，可提升武将已习得的战法。', {
      tips: '作用于:武将兵书',
      obtainMethod: [eCARD_FUNCTION_TYPE.mainShop, eCARD_FUNCTION_TYPE.CHAOZHI_LIBAO],
    }),
  ],

  shopRef: [wareRow(itemShop, 328, diamonds, ['兵书残页', pages, 20, 80, weekly(20), fromLevel(shopLevel)])],
} satisfies Tables;
