/*
 * Generates the battle arrays with their skills, levels, grades and mutual advantages, and the
 * goods that raise them. One list feeds all these tables, and its order determines the ids as well
 * as which array is strong against which. The default array has a single grade and takes no part
 * in levels or advantages, for which a second list without it is used.
 */
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { numbers } from './shared/curves';
import { goods, item } from './shared/goods';
import { helpText } from './shared/help-text';
import { joined, passiveSkill, skillRows } from './shared/skill-rows';
import { daily, fromLevel, itemShop, wareRow, weekly } from './shared/wares';

const { atk, maxHp, def, speed, damageAdd, damageDel, critRate, dodgeRate, hitRate, beTreated } =
  AttributeType;
const { gold, diamonds } = Currency;
const arrayLevel = 46;
const [drawing, banner] = [200_486, 200_487];
const wayToShop = eCARD_FUNCTION_TYPE.mainShop;

/** The default array. Each of the others is strong against the next one, in a circle. */
const plain = 1;

/**
 * The position gives both ids: 天覆阵, at 1, gets refId 2 and skills from 755_011. The steps of ten
 * leave room for at most ten skill ids per array.
 */
const arrays = (
  [
    ['方圆阵', [], '全队生命提高N%', 5, maxHp],
    ['天覆阵', [maxHp, atk, def], '全队受到的伤害降低N%', 10, damageDel],
    ['风扬阵', [speed, atk, maxHp], '全队速度提高N%', 15, speed],
    ['龙飞阵', [atk, maxHp, speed], '全队造成的伤害提高N%', 10, damageAdd],
    ['鸟翔阵', [speed, def, atk], '全队闪避率提高N%', 10, dodgeRate],
    ['地载阵', [def, maxHp, atk], '全队防御提高N%', 20, def],
    ['云垂阵', [maxHp, speed, def], '全队受到的治疗提高N%', 20, beTreated],
    ['虎翼阵', [atk, def, maxHp], '全队暴击率提高N%', 10, critRate],
    ['蛇蟠阵', [def, atk, speed], '全队命中率提高N%', 15, hitRate],
  ] as const
).map(([name, types, words, percentage, raises], at) => ({
  refId: plain + at,
  name,
  types,
  skill: skillRows({
    firstId: 755_001 + at * 10,
    name,
    icon: `战阵_${name}`,
    text: `列此阵时，${words}`,
    percentage,
    skillType: passiveSkill,
    raises,
  }),
}));
/**
 * Dropping the default array shifts the indices by one, so an index into this list must not be
 * used for the full one.
 */
const ring = arrays.slice(1);

const highestLevel = 60;
const grades = numbers(1, 5);
/**
 * Gives 12 levels per grade. The highest level must stay a multiple of the number of grades, or
 * the grades would require fractional levels.
 */
const levelsOfGrade = highestLevel / grades.length;
const restraint = 500;

/** Levels raise the attributes of an array in rotation. */
function giftOfLevel(types: readonly AttributeType[], level: number): AttributeEffect[] {
  // Level 0 is the state before the first upgrade. Without this check, the index would be -1 and
  // the type undefined.
  if (!level) return [];
  const type = types[(level - 1) % types.length];
  // Speed gets a fixed amount, and the other attributes rise through addValue.
  return [type === speed ? { type, incValue: 2 } : { type, addValue: 25 }];
}

/**
 * Takes indices into the ring. The remainder closes the circle, so the last of the eight arrays,
 * at index 7, is strong against the one at index 0.
 */
const beats = (one: number, other: number): boolean => ring[(one + 1) % ring.length] === ring[other];

/**
 * Levels 0 to 12 belong to grade 1, and level 13 is the first of grade 2, whose row accordingly
 * names level 12. Each grade picks its own skill by position, so skillRows must return at least
 * five skills for the arrays in the ring.
 */
export default {
  ...joined(arrays.map(({ skill }) => skill)),

  tacticalRef: arrays.map(({ refId, name }) => ({
    refId,
    name,
    icon: `战阵_${name}`,
    textIcon: `战阵_文字_${name}`,
  })),

  tacticalLevellRef: ring.flatMap(({ refId, types }) =>
    numbers(0, highestLevel).map(level => ({
      refId,
      level,
      grade: Math.max(Math.ceil(level / levelsOfGrade), 1),
      effect: giftOfLevel(types, level),
      consume: level ? [goods(drawing, 5 + 2 * level), goods(gold, 20_000 * level)] : [],
    })),
  ),

  tacticalGradeRef: arrays.flatMap(({ refId, skill }) =>
    (refId === plain ? [1] : grades).map(grade => ({
      refId,
      grade,
      skill: [skill.skillRef[grade - 1].id],
      consume: grade > 1 ? [goods(banner, 10 * (grade - 1)), goods(gold, 500_000 * (grade - 1))] : [],
      level: (grade - 1) * levelsOfGrade,
    })),
  ),

  tacticalRestrainRef: ring.map(({ refId }, one) => ({
    refId,
    ...Object.fromEntries(
      ring.flatMap((array, other) => {
        // An array gets 500 against its successor and -500 against its predecessor, so the two
        // rows of a pair mirror each other. Itself and the remaining five give 0.
        const value = beats(one, other) ? restraint : beats(other, one) ? -restraint : 0;
        // An empty list makes flatMap leave out the key, so a row names just the two arrays that
        // matter to it.
        return value ? [[`restrain${array.refId}`, [{ type: damageAdd, incValue: value }]]] : [];
      }),
    ),
  })),

  tacticsConfigRef: [{ key: 'defaultRefId', value: plain }],

  itemRef_2: [
    item(drawing, '阵图', 4, '绘有行军布阵之法，战阵升级所用。', {
      tips: '作用于:战阵',
      obtainMethod: [wayToShop],
    }),
    item(banner, '阵旗', 5, '令旗一挥，全军变阵。战阵进阶所用。', {
      tips: '作用于:战阵',
      obtainMethod: [wayToShop],
    }),
  ],

  shopRef: [
    wareRow(itemShop, 381, diamonds, ['阵图', drawing, 50, 150, daily(10), fromLevel(arrayLevel)]),
    wareRow(itemShop, 382, diamonds, ['阵旗', banner, 5, 200, weekly(10), fromLevel(arrayLevel)]),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.zhanzhenshuoming,
      '战阵说明',
      '战阵升级后，全体武将获得属性加成。',
      '每支队伍可在布阵时选择一个战阵，列阵后阵法技能对全队生效。',
      '战阵达到一定等级后需要进阶，阵法技能随之增强。',
      '双方均列阵时，相克的一方伤害提高。',
    ),
  ],
} satisfies Tables;
