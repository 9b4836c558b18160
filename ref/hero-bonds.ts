/*
 * Creates the tables for bonds between heroes. One lists four slots for each hero with the partner
 * that fits, taken from the hero's camp or from `stories`; the other lists the bonus for each type
 * of bond and star. Both are linked by the type number, so the two camp slots share the same
 * bonuses.
 */
import { AttributeType } from '#app/enum/fight';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { heroes } from './hero';
import { numbers, rounded } from './shared/curves';
import { helpText } from './shared/help-text';
import { heroNamed } from './shared/hero-team';

const { atk, maxHp, critDamage } = AttributeType;
/**
 * Bonus rows start at star 1 and go up to this star, for each of the three types.
 */
const highestStar = 15;

/** Types of bonds: with any hero of a camp, with a comrade, and with the closest friend. */
const [ofCamp, comrade, closest] = [1, 2, 3];

/** Comrade and closest friend of each hero. */
const stories: Readonly<Record<string, readonly [comrade: string, closest: string]>> = {
  典韦: ['张辽', '乐进'],
  张辽: ['乐进', '关羽'],
  司马懿: ['张辽', '甄宓'],
  甄宓: ['司马懿', '大乔'],
  乐进: ['典韦', '张辽'],
  曹操: ['典韦', '关羽'],
  张飞: ['赵云', '关羽'],
  赵云: ['张飞', '诸葛亮'],
  诸葛亮: ['赵云', '黄月英'],
  黄月英: ['关羽', '诸葛亮'],
  关羽: ['廖化', '张飞'],
  廖化: ['诸葛亮', '关羽'],
  周泰: ['甘宁', '黄盖'],
  甘宁: ['周泰', '周瑜'],
  周瑜: ['黄盖', '大乔'],
  大乔: ['孙尚香', '周瑜'],
  孙尚香: ['大乔', '赵云'],
  黄盖: ['周泰', '周瑜'],
  妇好: ['项羽', '姜子牙'],
  项羽: ['妇好', '虞姬'],
  姜子牙: ['西施', '张良'],
  西施: ['妇好', '貂蝉'],
  董卓: ['貂蝉', '吕布'],
  吕布: ['董卓', '貂蝉'],
  张角: ['董卓', '司马懿'],
  貂蝉: ['董卓', '吕布'],
  蒙恬: ['白起', '张良'],
  白起: ['蒙恬', '项羽'],
  张良: ['蒙恬', '姜子牙'],
  虞姬: ['张良', '项羽'],
};

/** Bond slots, with the star that unlocks them. */
const places = [
  { star: 6, type: ofCamp },
  { star: 7, type: comrade },
  { star: 9, type: ofCamp },
  { star: 11, type: closest },
];

/** Bonuses of a bond, by star of the bound hero. */
const effects: Readonly<Record<number, (star: number) => AttributeEffect[]>> = {
  // Gives fixed amounts that grow faster than the star: 30 attack and 220 health at star 1, and
  // about 20 times as much at star 10.
  [ofCamp]: star => [
    { type: atk, incValue: rounded(30 * star ** 1.3) },
    { type: maxHp, incValue: rounded(220 * star ** 1.3) },
  ],
  // Grows evenly with the star: 400 for both attributes at star 10.
  [comrade]: star => [
    { type: atk, addValue: 40 * star },
    { type: maxHp, addValue: 40 * star },
  ],
  // At star 10 this gives 600 for attack and 800 for critical damage.
  [closest]: star => [
    { type: atk, addValue: 60 * star },
    { type: critDamage, incValue: 80 * star },
  ],
};

/**
 * `relate` holds a camp for camp bonds, otherwise the id of a hero. Subtracting `comrade` turns
 * types 2 and 3 into the indexes 0 and 1 of a story, so the two types must stay consecutive and in
 * the order of the pair. For 典韦, star 7 leads to 张辽 and star 11 to 乐进. Each hero needs an entry in
 * `stories`; without one, the lookup throws while the module loads.
 */
export default {
  monsterFetterRef: heroes.flatMap(({ refId, name, camp }) =>
    places.map(({ star, type }) => ({
      monsterRefId: refId,
      star,
      type,
      relate: [type === ofCamp ? camp : heroNamed(stories[name][type - comrade]).refId],
    })),
  ),

  monsterFetterStarRef: Object.entries(effects).flatMap(([type, effectAt]) =>
    numbers(1, highestStar).map(star => ({ star, type: Number(type), effect: effectAt(star) })),
  ),

  systemDescRef: [
    helpText(
      NormalInfoType.jibanshuoming,
      '武将羁绊',
      '武将星级提升后可绑定其他武将，绑定的武将星级越高，加成越多。',
      '被绑定的武将无法上阵，也不会被用作材料，解除后恢复自由。',
    ),
  ],
} satisfies Tables;
