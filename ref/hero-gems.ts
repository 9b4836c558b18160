/*
 * Defines gems, the mounts that hold them and the bonuses for combining them, all expanded from a
 * few short tables. Each kind of gem becomes a row per level, each class a row per mount level,
 * and the pairs and skills together form the list of combinations. A skill is tied to its
 * combination only by its position, because both sides compute the id with gemSkillId(index). The
 * shop goods for gems read the same list of kinds and depend on how their ids are laid out.
 */
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import type { AttributeEffect, Goods } from '#app/ref/row-shapes';
import attributes from './attributes';
import { numbers, rounded } from './shared/curves';
import { gemSkillId } from './shared/gear-skills';
import { goods } from './shared/goods';
import { gemGoods } from './shared/hero-gem-goods';
import { fighter, guard, mage, strategist } from './shared/hero-skills';
import { joined, passiveSkill, skillRows } from './shared/skill-rows';

const { atk, def, maxHp, speed, critRate, critDamage, damageAdd, damageDel } = AttributeType;
const { gold, diamonds } = Currency;
const { essence } = gemGoods;

/** Names of the families, which count from 1. */
const families = ['火系', '水系', '木系'];

/** Two kinds of gems per family, with the value of the first level. Each level doubles it. */
export const gems = [
  { refId: 1_800_001, name: '赤焰宝石', family: 1, attribute: atk, amount: 100 },
  { refId: 1_800_011, name: '流火宝石', family: 1, attribute: critRate, amount: 30 },
  {
    refId: 1_800_101,
    name: '碧波宝石',
    family: 2,
    attribute: maxHp,
    amount: 800,
  },
  { refId: 1_800_111, name: '寒冰宝石', family: 2, attribute: speed, amount: 2 },
  { refId: 1_800_201, name: '青木宝石', family: 3, attribute: def, amount: 50 },
  { refId: 1_800_211, name: '长春宝石', family: 3, attribute: damageDel, amount: 30 },
];
/**
 * The levels of a kind run on from its refId, and the two kinds of a family lie ten ids apart, so
 * more than ten levels would make ids collide. Composing and refining have costs only up to the
 * level below this one, because the last level has no next one. Resolving covers the last level
 * too.
 */
const highestGem = 5;

/** Mounts by class. Their levels raise these attributes in rotation. */
const mounts: Readonly<Record<number, { name: string; icon: string; raises: readonly AttributeType[] }>> = {
  [guard]: { name: '磐石', icon: '职业_守护', raises: [maxHp, def, maxHp, damageDel] },
  [fighter]: { name: '锐锋', icon: '职业_攻击', raises: [atk, maxHp, atk, critRate] },
  [strategist]: { name: '慧心', icon: '职业_兵书', raises: [atk, speed, atk, damageAdd] },
  [mage]: { name: '灵泉', icon: '职业_治疗', raises: [maxHp, speed, maxHp, AttributeType.treatment] },
};
/**
 * Object.keys returns strings, so they are converted back to numbers for the type fields.
 * Whole-number keys come in ascending order, not in the order in which the mounts are written.
 */
const classes = Object.keys(mounts).map(Number);

/** Increase per level. All other attributes rise by 0.1 %. */
const perLevel: Partial<Record<AttributeType, number>> = { [atk]: 60, [maxHp]: 480, [def]: 40, [speed]: 1 };
/**
 * The slots of a mount follow from its level by counting the places reached: level 9 has one slot,
 * level 10 has two, and level 30 has all four.
 */
const highestLevel = 40;
/** Levels that unlock the gem slots. */
const places = [1, 10, 20, 30];

/** Returns a text such as "暴击率+0.3%". */
function textOf(type: AttributeType, value: number): string {
  // Each attribute used here needs a row in attributeRef. Without one, reading the name would
  // throw while the module loads.
  const row = attributes.attributeRef.find(({ refId }) => refId === type)!;
  // The mere presence of the key decides, not its value. Attributes with it are stored in
  // ten-thousandths, so 30 appears as 0.3%, while the others appear as they are.
  return `${row.name}+${'special' in row ? `${value / 100}%` : value}`;
}

/**
 * Fills incValue and leaves addValue at 0. An amount of 0 merely names an attribute, as in the
 * allLvPropType lists.
 */
const gives = (type: AttributeType, incValue: number): AttributeEffect => ({ type, incValue, addValue: 0 });

/** Possible bonuses for combinations of two gems, in ten-thousandths. */
const pairs: [AttributeType, number][] = [
  [critRate, 300],
  [critDamage, 800],
  [AttributeType.hitRate, 400],
  [AttributeType.dodgeRate, 300],
  [damageAdd, 300],
  [damageDel, 300],
  [AttributeType.resistCrit, 400],
  [AttributeType.treatment, 600],
  [AttributeType.control, 400],
  [AttributeType.resistControl, 400],
];

/** Possible skills for combinations of four gems. */
const skills: [name: string, text: string, percentage: number, raises: AttributeType][] = [
  ['烈火攻心', '攻击提高N%', 10, atk],
  ['厚土之盾', '防御提高N%', 12, def],
  ['万木回春', '生命提高N%', 10, maxHp],
  ['疾风', '速度提高N%', 6, speed],
  ['破甲', '物理伤害提高N%', 10, AttributeType.pAtkdamage],
  ['落雷', '法术伤害提高N%', 10, AttributeType.mAtkdamage],
  ['怒火', '暴击伤害提高N%', 20, critDamage],
  ['玄冰守护', '受到的伤害降低N%', 8, damageDel],
];

/** Conditions for two gems: the number of each family. Conditions for four gems join two of these. */
const conditions: Readonly<Record<number, number>>[] = [
  { 1: 2 },
  { 2: 2 },
  { 3: 2 },
  { 1: 1, 2: 1 },
  { 1: 1, 3: 1 },
  { 2: 1, 3: 1 },
];

/**
 * Calls the function once per level from 1 to the last and keys the results by level. For
 * refining, with 4 as the last level, this gives 40, 120, 360 and 1080 essence.
 */
const byLevel = (last: number, costs: (level: number) => Goods[]): Record<number, Goods[]> =>
  Object.fromEntries(numbers(1, last).map(level => [level, costs(level)]));

/**
 * Several numbers come from positions in the tables: subType, the combination ids from 201 and
 * 401, and the condition ids. An entry inserted in the middle would renumber all later ones, so
 * new entries belong at the end. The value of a gem doubles per level, so an attack gem that
 * starts at 100 reaches 100 * 2 ** 4 = 1600 at level 5.
 */
export default {
  gemstoneRef: gems.flatMap(({ refId, name, family, attribute, amount }, index) =>
    numbers(1, highestGem).map(level => ({
      refId: refId + level - 1,
      name: `${level}级${name}`,
      gemstoneName: families[family - 1],
      icon: `宝石_${name}`,
      order: level + 1,
      tips: textOf(attribute, amount * 2 ** (level - 1)),
      desc: '镶嵌在武将身上，五级为最高。',
      level,
      gemstoneType: family,
      subType: index + 1,
      type: 1,
      extraEffect: [gives(attribute, amount * 2 ** (level - 1))],
      obtainMethod: [eCARD_FUNCTION_TYPE.baoshikuangchang, eCARD_FUNCTION_TYPE.mainShop],
    })),
  ),

  gemstoneSystemRef: classes.flatMap(type =>
    numbers(1, highestLevel).map(level => {
      const { raises } = mounts[type];
      // Level 1 takes the first attribute, and level 5 starts again from it. A guard thus gets
      // maxHp, def, maxHp and damageDel at levels 1 to 4. An attribute listed twice rises twice
      // per round. The row holds the increase of this level alone, not the sum so far, and
      // attributes missing in perLevel get 10.
      const attribute = raises[(level - 1) % raises.length];
      return {
        type,
        level,
        number: places.filter(from => from <= level).length,
        cost: [goods(essence, rounded(8 + 2 * level ** 1.4)), goods(gold, rounded(10_000 * level ** 1.3))],
        extraEffect: [gives(attribute, perLevel[attribute] ?? 10)],
      };
    }),
  ),

  gemstoneAttributeRef: [
    ...pairs.map(([type, amount], index) => ({
      refId: 201 + index,
      request: 2,
      extraEffect: [gives(type, amount)],
      skillRefId: 0,
    })),
    ...skills.map((_skill, index) => ({
      refId: 401 + index,
      request: 4,
      extraEffect: [],
      skillRefId: gemSkillId(index),
    })),
  ],

  gemstoneConditionRef: conditions.map((condition, index) => ({ refId: index + 1, condition })),

  gemstoneConfigRef: [
    { key: 'monsterTypeIcons', value: Object.fromEntries(classes.map(type => [type, mounts[type].icon])) },
    { key: 'monsterTypeTitles', value: Object.fromEntries(classes.map(type => [type, mounts[type].name])) },
    ...classes.map(type => ({
      key: `allLvPropType${type}` as const,
      value: [...new Set(mounts[type].raises)].map(attribute => gives(attribute, 0)),
    })),
    {
      key: 'changeCost',
      value: { 1: [goods(essence, 5)], 3: [goods(essence, 20)], 5: [goods(essence, 80)] },
    },
    { key: 'resettingCost', value: [goods(diamonds, 100)] },
    {
      key: 'recastingCost',
      value: [
        [goods(essence, 30), goods(gold, 50_000)],
        [goods(essence, 80), goods(gold, 100_000)],
      ],
    },
    { key: 'composeNumber', value: 4 },
    { key: 'composeCost', value: byLevel(highestGem - 1, level => [goods(gold, 20_000 * level ** 2)]) },
    { key: 'refineCost', value: byLevel(highestGem - 1, level => [goods(essence, 40 * 3 ** (level - 1))]) },
    { key: 'resolveReward', value: byLevel(highestGem, level => [goods(essence, 10 * 3 ** (level - 1))]) },
  ],

  ...joined(
    skills.map(([name, text, percentage, raises], index) =>
      skillRows({
        name,
        text,
        percentage,
        firstId: gemSkillId(index),
        skillType: passiveSkill,
        levels: 1,
        raises,
      }),
    ),
  ),
} satisfies Tables;
