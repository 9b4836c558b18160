/*
 * Generates the rows for beads, their attributes and the settings of exploring, smelting and
 * dismantling. Beads are the product of orders, types and enhancing stages, and rows point to one
 * another through ids computed by beadId and fixedId instead of being looked up. Attributes come
 * in three groups, fixed, random and empty, whose id ranges must stay apart because they end up in
 * one table. The ids of the goods, the finds and the guarantee are exported, so that shop and help
 * texts draw on the same values.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';
import { goods } from './shared/goods';
import { fighter, guard, mage, strategist } from './shared/hero-skills';

type Kind = RefRow<'preciousBeadRef'>;
type Attribute = RefRow<'preciousBeadAttributeRef'>;

/**
 * Names and ids are paired by position, so a new one belongs at the same place in both lists.
 */
export const [charm, powder, flame, gauze, perfectPack] = [200_520, 200_521, 200_522, 200_523, 200_524];

/** The four types of beads: their symbol and attribute, with its value per hundred points. */
const types = [
  { name: '赤焰珠', sign: '-flame', attribute: 3, attributeName: '攻击', per100: 100 },
  { name: '青木珠', sign: '-leaf', attribute: 2, attributeName: '生命', per100: 500 },
  { name: '玄水珠', sign: '-shell', attribute: 5, attributeName: '防御', per100: 100 },
  { name: '追风珠', sign: '', attribute: 22, attributeName: '速度', per100: 2 },
];

/** The orders of beads with their names and points. */
const orders = [
  { name: '微光', points: 100, worth: 5 },
  { name: '流光', points: 200, worth: 15 },
  { name: '凝光', points: 400, worth: 45 },
  { name: '辉光', points: 700, worth: 135 },
  { name: '耀世', points: 1100, worth: 405 },
  { name: '四象', points: 1650, worth: 405 },
];
/**
 * Orders counted from 1, as in the ids. They mark where the paths part: orders below red can be
 * compounded, red is smelted into gold, and gold leads nowhere further.
 */
const [red, gold] = [5, 6];
/**
 * The list of materials has one entry for each stage from 0 to 9. A higher limit needs more
 * entries there, or the added stages would get an undefined beadCost.
 */
const highestStage = 10;
/** Hints about the highest orders. */
const prospects: Readonly<Record<number, string>> = {
  [red]: '神炼之后，可化为四象宝珠。',
  [gold]: '宝珠之极。',
};

/**
 * Packs order, type and stage into separate digits: beadId(5, 1) is 2_351_000 and beadId(6, 4, 10)
 * is 2_364_010. Type must stay below 10 and stage below 1000, or ids would run into one another.
 * Without a stage it names the bead that is not enhanced.
 */
export const beadId = (order: number, type: number, stage = 0): number =>
  2_300_000 + order * 10_000 + type * 1000 + stage;

/**
 * Gives 11 to 64, which lies between the empty places (1 to 4) and the extra attributes (from
 * 1001).
 */
const fixedId = (order: number, type: number): number => order * 10 + type;

/** Converts points to the value of an attribute. */
const amount = (type: (typeof types)[number], points: number): number =>
  Math.max(Math.round((type.per100 * points) / 100), 1);

/** Beads that each stage of enhancing costs. */
const materials: readonly Kind['beadCost'][] = [
  [{ order: 1, num: 1, sameType: 0 }],
  [{ order: 1, num: 1, sameType: 0 }],
  [{ order: 1, num: 2, sameType: 0 }],
  [{ order: 1, num: 1, sameType: 1 }],
  [{ order: 1, num: 2, sameType: 1 }],
  [{ order: 2, num: 1, sameType: 0 }],
  [
    { order: 2, num: 1, sameType: 1 },
    { order: 1, num: 1, sameType: 0 },
  ],
  [{ order: 2, num: 2, sameType: 1 }],
  [
    { order: 2, num: 1, sameType: 1 },
    { order: 2, num: 1, sameType: 0 },
  ],
  [
    { order: 3, num: 1, sameType: 1 },
    { order: 2, num: 2, sameType: 0 },
  ],
];

/** Three beads make one of the next order, up to red. Golden ones are smelted from red ones. */
const preciousBeadRef: Kind[] = orders.flatMap(({ name, points }, at) =>
  types.flatMap((each, index) =>
    numbers(0, highestStage).map(stage => {
      // The indexes count from 0, but ids, prospects and the comparisons with red count from 1.
      const [order, type] = [at + 1, index + 1];
      // The last stage has no costs, no growth and no next bead, but a red bead can still be
      // smelted there.
      const isHighest = stage === highestStage;
      // Conditional spreads leave a link out entirely where no next bead exists. Smelting keeps
      // the stage, while compounding leads to stage 0. For a flame bead of order 1 at stage 0,
      // enhancing costs 2 * 1 * 1 = 2 powder and adds 100 * 10 / 100 = 10 attack; at order 5 and
      // stage 9 the powder is 2 * 5 * 10 = 100. Compounding costs 10,000 gold at order 1 and four
      // times as much with each order, up to 640,000 at order 4.
      return {
        refId: beadId(order, type, stage),
        name: `${name}${each.name}${stage ? `+${stage}` : ''}`,
        icon: `forge/bead-${order}${each.sign}`,
        tips: '作用于:四象守护',
        desc: `置于四象守护之中，可为武将所用。${prospects[order] ?? '三颗同阶宝珠可合成更高一阶。'}`,
        order: Math.min(order + 1, 6),
        beadOrder: order,
        type,
        enhanceStage: stage,
        beadCost: isHighest ? [] : materials[stage],
        itemCost: isHighest ? [] : [goods(powder, 2 * order * (stage + 1))],
        ...(!isHighest && { enhanceNextRefId: beadId(order, type, stage + 1) }),
        enhanceAddFixedVal: isHighest ? 0 : amount(each, points / 10),
        ...(order === red && { smeltNextRefId: beadId(gold, type, stage) }),
        fixedAttributeRefId: fixedId(order, type),
        ...(order < red && { compoundNextRefId: beadId(order + 1, type) }),
        compoundCost: order < red ? [goods(Currency.gold, 10_000 * 4 ** at)] : [],
        obtainMethod: [eCARD_FUNCTION_TYPE.sixiangbaozhu],
      };
    }),
  ),
);

/**
 * One row per order and type, shared by the stages, since growth by enhancing is stored in the
 * bead's enhanceAddFixedVal. A red life bead gets 500 * 1100 / 100 = 5500. The random bounds stay
 * 0 because the value is not rolled.
 */
const fixedAttributes: Attribute[] = orders.flatMap(({ points }, at) =>
  types.map((each, index) => ({
    refId: fixedId(at + 1, index + 1),
    name: each.attributeName,
    type: 1,
    attributeType: each.attribute,
    attributeOrder: at + 1,
    monsterType: -1,
    fixedVal: amount(each, points),
    randomMinVal: 0,
    randomMaxVal: 0,
    inheritCost: [],
  })),
);

/** Ranges of the random attributes by grade, in points. The last grade is perfect. */
const grades: readonly (readonly [from: number, to: number, layers: number])[] = [
  [20, 50, 1],
  [50, 110, 2],
  [110, 220, 5],
  [220, 400, 10],
  [550, 550, 20],
];
/**
 * Must equal the number of grades, as the last one is where both ends of the range meet.
 */
const perfect = 5;

/** Variants of the attributes: for all heroes, or stronger ones for a single class. */
const classes = [
  { monsterType: -1, name: '', share: 1 },
  { monsterType: guard, name: '镇卫', share: 1.5 },
  { monsterType: fighter, name: '猛将', share: 1.5 },
  { monsterType: strategist, name: '谋士', share: 1.5 },
  { monsterType: mage, name: '术士', share: 1.5 },
];

/**
 * Makes 5 grades * 5 classes * 4 types = 100 rows. The id holds grade, class index and type: speed
 * for mages at grade 5 is 5000 + 40 + 4 = 5044.
 */
const extraAttributes: Attribute[] = grades.flatMap(([from, to, layers], at) =>
  classes.flatMap(({ monsterType, name, share }, ofClass) =>
    types.map((each, index) => {
      const grade = at + 1;
      // The class share is applied to the points before rounding. Attack at grade 1 ranges from 20
      // to 50 for all heroes and from 30 to 75 for one class. Small values meet the minimum of 1:
      // speed at grade 1 would start at 0.4 and becomes 1.
      const [lowest, highest] = [from, to].map(points => amount(each, points * share));
      // A perfect attribute puts its value in fixedVal and leaves the bounds at 0, for example
      // 2750 life for all heroes; lower grades do the opposite.
      return {
        refId: grade * 1000 + ofClass * 10 + index + 1,
        name: name + each.attributeName,
        type: 2,
        attributeType: each.attribute,
        attributeOrder: grade,
        monsterType,
        fixedVal: grade === perfect ? highest : 0,
        randomMinVal: grade === perfect ? 0 : lowest,
        randomMaxVal: grade === perfect ? 0 : highest,
        inheritCost: [goods(gauze, layers)],
      };
    }),
  ),
);

/** Placeholders for empty attribute slots, which need different ids. */
const emptyPlaces: Attribute[] = numbers(1, 4).map(refId => ({
  refId,
  name: '空资质',
  type: 2,
  attributeType: 0,
  attributeOrder: 0,
  monsterType: 0,
  fixedVal: 0,
  randomMinVal: 0,
  randomMaxVal: 0,
  inheritCost: [],
}));

/** Maximum number of finds until one of the best order. */
export const surelyBest = 80;

/** Chances of finds by order, in thousandths. */
export const finds = [
  { order: 1, weight: 640 },
  { order: 2, weight: 280 },
  { order: 3, weight: 70 },
  { order: 4, weight: 10, guarantee: surelyBest },
].map(find => ({ ...find, name: orders[find.order - 1].name }));

/**
 * The weights and the guarantee go into separate settings, so the name and guarantee are stripped
 * from the finds. Dismantling rewards follow the sequence of orders. Up to red, worth triples from
 * order to order (5, 15, 45, 135, 405), so three beads yield as much powder as the one they
 * compound into; changing a single worth breaks that balance.
 */
export default {
  preciousBeadRef,
  preciousBeadAttributeRef: [...fixedAttributes, ...extraAttributes, ...emptyPlaces],

  preciousBeadConfigRef: [
    { key: 'onceExploreCost', value: [goods(charm, 1)] },
    { key: 'tenExploreCost', value: [goods(charm, 10)] },
    { key: 'onceBuyCost', value: [goods(Currency.diamonds, 150)] },
    { key: 'tenBuyCost', value: [goods(Currency.diamonds, 1400)] },
    { key: 'freeExploreNum', value: 1 },
    { key: 'exploreMaxNum', value: 500 },
    { key: 'exploreChances', value: finds.map(({ order, weight }) => ({ order, weight })) },
    { key: 'exploreGuarantee', value: surelyBest },
    { key: 'smeltFixedAddPercent', value: 50 },
    { key: 'smeltCost', value: [goods(flame, 20)] },
    { key: 'guardActiveType', value: [fighter, guard, mage, strategist] },
    { key: 'firstSlotCondition', value: { num: 0 } },
    { key: 'secondSlotCondition', value: { num: 5 } },
    { key: 'thirdSlotCondition', value: { num: 12 } },
    { key: 'fourSlotCondition', value: { num: 20 } },
    { key: 'extraPlaces', value: [1, 2, 3, 4, 4, 4] },
    { key: 'resolveReward', value: orders.map(({ worth }) => [goods(powder, worth)]) },
  ],
} satisfies Tables;
