/*
 * Generates the equipment of the lord for every combination of grade, slot and quality, along with
 * the names of the qualities and the settings for forging. The tables of qualities and places hold
 * the base figures, and piece scales them into a row. The choices for automatic forging take their
 * names from the attribute table, so that module has to be loaded first, which the import ensures.
 */
import { AttributeType } from '#app/enum/fight';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import attributes from './attributes';
import { numbers } from './shared/curves';
import { goods } from './shared/goods';
import { charcoal, highestOffice, ore } from './shared/lord-goods';

const { maxHp, atk, def, speed } = AttributeType;
/**
 * These serve as the choices for automatic forging, while the four above are the base attributes
 * of the pieces.
 */
const {
  critRate,
  hitRate,
  critDamage,
  damageAdd,
  pAtkdamage,
  mAtkdamage,
  dodgeRate,
  resistCrit,
  resistControl,
  damageDel,
  pImmunity,
  mImmunity,
} = AttributeType;

/** Qualities from white to red: factor for the attributes, ore for dismantling, and number of special attributes. */
const qualities: [name: string, worth: number, ore: number, specials: number][] = [
  ['普通', 1, 1, 0],
  ['优秀', 1.5, 2, 0],
  ['精良', 2.2, 3, 1],
  ['史诗', 3.2, 5, 1],
  ['传说', 4.6, 8, 2],
  ['神话', 6.5, 12, 2],
];

/** The slots with names by quality, and the attributes of a white piece. */
const places: [name: string, names: string[], gives: Partial<Record<AttributeType, number>>][] = [
  ['武器', ['木剑', '青铜剑', '百炼剑', '七星剑', '龙泉剑', '倚天剑'], { [atk]: 36, [def]: 4 }],
  ['头盔', ['皮弁', '铜盔', '铁胄', '虎头盔', '凤翅盔', '紫金冠'], { [maxHp]: 160, [def]: 10 }],
  ['铠甲', ['布甲', '皮甲', '鱼鳞甲', '明光铠', '兽面铠', '黄金甲'], { [maxHp]: 120, [def]: 16 }],
  ['腰带', ['麻布带', '牛皮带', '铜钩带', '犀角带', '狮蛮带', '玲珑玉带'], { [maxHp]: 200, [atk]: 6 }],
  ['战靴', ['草履', '布靴', '皮靴', '虎头靴', '步云靴', '追风靴'], { [atk]: 14, [speed]: 1 }],
  ['玉佩', ['木佩', '铜佩', '青玉佩', '白玉佩', '龙凤佩', '和氏璧'], { [atk]: 16, [maxHp]: 80 }],
];

/**
 * Expects a grade counted from 1, but place and quality as indexes from 0. At grade 1 the factor
 * equals the worth of the quality, and each further grade adds 0.6 of it. A red weapon of grade 2
 * has the factor 6.5 * 1.6 = 10.4, hence 374 attack and 42 defence, the id 2_600_216, and two
 * specials with the value 30 + 100 + 20 = 150. The ore in price depends on quality alone.
 * Object.entries returns the attribute types as strings, so they are turned back into numbers.
 */
function piece(grade: number, place: number, quality: number): RefRow<'compomentRef'> {
  const [tips, names, gives] = places[place];
  const [, worth, left, count] = qualities[quality];
  const factor = worth * (0.4 + 0.6 * grade);
  return {
    refId: 2_600_000 + grade * 100 + (place + 1) * 10 + quality + 1,
    name: names[quality],
    icon: `装备_${names[quality]}`,
    tips,
    type: place + 1,
    order: quality + 1,
    grade,
    price: [goods(ore, left)],
    effect: Object.entries(gives).map(([type, value]) => ({
      type: Number(type),
      incValue: Math.round(value * factor),
    })),
    special: { count, value: 30 + quality * 20 + grade * 10 },
  };
}

/** Options for automatic forging. */
const anyAttribute = { refId: 0, name: '不限' };
/**
 * Puts the entry for no restriction first, with refId 0, then one entry per type in the given
 * sequence.
 */
const choice = (...types: AttributeType[]) => [
  anyAttribute,
  ...types.map(refId => {
    // Each type passed in needs a row in the attribute table. The assertion only quiets the type
    // check: if the row were absent, destructuring would throw while the module loads.
    const { name } = attributes.attributeRef.find(row => row.refId === refId)!;
    return { refId, name };
  }),
];

/**
 * One grade makes 6 * 6 = 36 pieces. levelReduceTime is in seconds: its 600 are the ten minutes
 * that the description of charcoal in lord-goods.ts promises, so both change together.
 */
export default {
  compomentRef: numbers(1, highestOffice).flatMap(grade =>
    places.flatMap((_place, place) => qualities.map((_quality, quality) => piece(grade, place, quality))),
  ),

  compomentOrderRef: qualities.map(([name], index) => ({ refId: index + 1, name })),

  compomentConfigRef: [
    { key: 'makeConsume', value: [goods(ore, 10)] },
    { key: 'forgeTime', value: 3000 },
    { key: 'levelReduceConsume', value: [goods(charcoal, 1)] },
    { key: 'levelReduceTime', value: 600 },
    { key: 'atkPropList1', value: choice(critRate, hitRate, critDamage) },
    { key: 'atkPropList2', value: choice(damageAdd, pAtkdamage, mAtkdamage) },
    { key: 'defPropList1', value: choice(dodgeRate, resistCrit, resistControl) },
    { key: 'defPropList2', value: choice(damageDel, pImmunity, mImmunity) },
  ],
} satisfies Tables;
