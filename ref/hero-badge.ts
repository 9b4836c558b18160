/*
 * Derives all badge tables from one list of badges. Levels raise two basic attributes and ranks
 * raise a third one, and a rank also caps the level, so the two tables have to cover the same
 * range. Badge ids follow the order of the list, and the shop offers the first two entries, so
 * reordering changes both ids and wares.
 */
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE, JumpId } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';
import { goods, item } from './shared/goods';
import { helpText } from './shared/help-text';
import { badgeEssence } from './shared/hero-badge-goods';
import { fromLevel, inAll, itemShop, wareRow, weekly } from './shared/wares';

const { atk, maxHp, def, speed, critRate, critDamage, damageDel, dodgeRate, treatment, mAtkdamage, control } =
  AttributeType;
const { gold, diamonds } = Currency;
/**
 * Passed to `fromLevel` for all three wares, so that badges and essence become available together.
 */
const badgeLevel = 52;
const wayToShop = eCARD_FUNCTION_TYPE.mainShop;

/** Increase of each attribute per level. */
const growth = { [atk]: 60, [maxHp]: 700, [def]: 35, [speed]: 1 };
/**
 * Has to cover the same attributes as `growth`, since both are looked up with the first two types
 * of a badge. At level 10 the first badge is described as 攻击+600，生命+7000.
 */
const words = { [atk]: '攻击', [maxHp]: '生命', [def]: '防御', [speed]: '速度' };

/** Badges with the two attributes that their levels raise, and a percentage that their ranks raise. */
const badges = (
  [
    ['虎贲', atk, maxHp, critDamage],
    ['铁壁', def, maxHp, damageDel],
    ['疾风', speed, atk, dodgeRate],
    ['破军', atk, def, critRate],
    ['回春', maxHp, def, treatment],
    ['烈火', atk, speed, mAtkdamage],
    ['寒冰', def, speed, control],
  ] as const
).map(([name, first, second, third], at) => ({
  refId: 1_700_001 + at,
  name: `${name}徽章`,
  icon: `徽章_${name}徽章`,
  types: [first, second] as const,
  third,
}));

const ranks = numbers(1, 5);
/**
 * Rank 1 allows level 10 and rank 5 level 50, which is also where the growth table ends, because
 * it multiplies this number by the count of ranks.
 */
const levelsOfRank = 10;

/**
 * Rank 1 and level 1 cost nothing, as they are the initial state. Rank 3 costs 60 * 2 ** 2 = 240
 * essence and 1,000,000 gold; level 10 costs 12 essence and 100,000 gold. Effects are totals, not
 * increases over the previous row. In the shop, the two badges take the ids 371 and 372, so a
 * third one would collide with the essence at 373.
 */
export default {
  badgeRef: badges.map(({ refId, name, icon }) => ({
    refId,
    name,
    icon,
    obtainMethod: [JumpId.expedition],
  })),

  badgeIconRef: badges.flatMap(({ refId, name, third }) =>
    ranks.map(rank => ({
      refId,
      rank,
      name,
      precious: rank + 1,
      maxLevel: levelsOfRank * rank,
      cost: rank > 1 ? [goods(badgeEssence, 60 * (rank - 1) ** 2), goods(gold, 500_000 * (rank - 1))] : [],
      effect: [{ type: third, incValue: 200 * rank }],
    })),
  ),

  badgeGrowUpRef: badges.flatMap(({ refId, types }) =>
    numbers(1, levelsOfRank * ranks.length).map(level => ({
      refId,
      level,
      skillDesc: types.map(type => `${words[type]}+${growth[type] * level}`).join('，'),
      cost: level > 1 ? [goods(badgeEssence, 2 + level), goods(gold, 10_000 * level)] : [],
      effect: types.map(type => ({ type, incValue: growth[type] * level })),
    })),
  ),

  itemRef_2: [
    item(badgeEssence, '徽章精华', 5, '徽章升级与进阶所用。多得的相同徽章亦化为精华。', {
      tips: '作用于:武将徽章',
      obtainMethod: [wayToShop, JumpId.expedition],
    }),
  ],

  // The shop sells two badges. All of them can be won on the expedition.
  shopRef: [
    ...badges
      .slice(0, 2)
      .map(({ refId, name }, at) =>
        wareRow(itemShop, 371 + at, diamonds, [name, refId, 1, 3000, inAll(1), fromLevel(badgeLevel)]),
      ),
    wareRow(itemShop, 373, diamonds, ['徽章精华', badgeEssence, 20, 200, weekly(20), fromLevel(badgeLevel)]),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.huizhangshuoming,
      '徽章说明',
      '九星及以上的武将可佩戴一枚徽章。',
      '升级提高徽章的基础属性；达到当前阶的最高等级后可进阶，另得特殊属性。',
      '重置徽章返还全部材料。',
    ),
  ],
} satisfies Tables;
