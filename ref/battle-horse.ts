/*
 * Builds the tables for war horses: the horses, their growth by quality and level, costs, items,
 * the recipe, wares and help texts. The tuples of `horses` become `rows`; those of quality 6 are
 * picked out as `divine`, from which come the awakened forms and the targets of the recipe.
 * `props` combines `qualities` with `growth` into the attribute columns. All of this is computed
 * once when the module loads, and the default export arranges the results.
 */
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, ITEM_TYPE } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import { horseGoods } from './shared/battle-horse-goods';
import { ownHorseSkillId } from './shared/battle-horse-skills';
import { numbers, rounded } from './shared/curves';
import { item } from './shared/goods';
import { helpText } from './shared/help-text';
import { daily, fromLevel, itemShop, wareRow } from './shared/wares';

const { diamonds } = Currency;
const { fodder, grain, lasso, teaching, fragments, spirit } = horseGoods;
const horseLevel = 31;
/**
 * Links the awakened horses to their line in `qualities`. Their `order` is the literal 8, which is
 * this value plus one, so both have to change together.
 */
const awakenedQuality = 7;
/** `type` of recipes for horses. */
const horseType = 9;

const { zhanma, battleHorseCardPool } = eCARD_FUNCTION_TYPE;

/** Horses in the order of their exclusive skills. */
const horses: [refId: number, name: string, quality: number, desc: string][] = [
  [2500001, '赤兔', 6, '人中吕布，马中赤兔。'],
  [2500002, '的卢', 5, '一跃三丈，飞过檀溪。'],
  [2500003, '绝影', 4, '其快无影，身中三箭犹驰。'],
  [2500004, '踏雪', 6, '通体如墨，四蹄踏雪，为张飞所乘。'],
  [2500005, '照夜白', 5, '通体雪白，月下奔驰如练。'],
  [2500006, '爪黄飞电', 4, '四蹄金黄，气宇高傲。'],
  [2500007, '汗血', 4, '汗从前肩出，其色如血，一日千里。'],
  [2500008, '大宛', 3, '来自西域，耐得风沙。'],
  [2500009, '紫燕', 3, '毛色深紫，轻捷如燕。'],
  [2500010, '青骢', 3, '青白相间，善走山路。'],
  // A horse with a skill that the player has chosen, which it can pass on.
  [2505001, '识途老马', 4, '老马识途，将一身绝技传授后辈。'],
];

/**
 * `place` is the index that `map` hands over, counted from 0, and it alone decides which exclusive
 * skill a horse gets. A horse inserted in the middle of `horses` would shift the place of all that
 * follow, so new ones belong at the end.
 */
function horse(
  [refId, name, quality, desc]: (typeof horses)[number],
  place: number,
): RefRow<'battleHorseRef'> {
  return {
    refId,
    name,
    icon: `战马_头像_${name}`,
    img: `company/${name}`,
    desc,
    quality,
    // The client counts qualities from white.
    order: quality + 1,
    skill: ownHorseSkillId(place),
    obtainMethod: [battleHorseCardPool],
  };
}

const rows = horses.map(horse);
/**
 * `filter` keeps the same objects as in `rows`. The export relies on this when it tests
 * `divine.includes(row)`: a copied row would never match and would go without its `awakened` id.
 */
const divine = rows.filter(({ quality }) => quality === 6);
/**
 * The copy keeps name, pictures and exclusive skill; only id, quality and order are replaced, so
 * 2500001 becomes 2500101 with quality 7. The id of a divine horse plus 100 must therefore stay
 * free in `horses`.
 */
const awakened = divine.map(row => ({ ...row, refId: row.refId + 100, quality: awakenedQuality, order: 8 }));

/** Values by quality. `factor` applies to the attributes. */
const qualities = [
  { quality: 3, factor: 0.5, cultivateVal: 20, cultivateMax: 600, condition: {} },
  { quality: 4, factor: 0.7, cultivateVal: 50, cultivateMax: 1200, condition: { 3: 2 } },
  { quality: 5, factor: 1, cultivateVal: 120, cultivateMax: 2000, condition: { 4: 2 } },
  { quality: 6, factor: 1.4, cultivateVal: 300, cultivateMax: 3000, condition: { 4: 3 } },
  { quality: awakenedQuality, factor: 1.8, cultivateVal: 300, cultivateMax: 5000, condition: { 5: 2 } },
];

/**
 * Attributes of a horse: base value, increase per level, and increase per level for each thousand points of
 * cultivation.
 */
const growth: [type: AttributeType, base: number, perLevel: number, perThousand: number][] = [
  [AttributeType.maxHp, 400, 26, 9],
  [AttributeType.atk, 60, 4, 1.4],
  [AttributeType.def, 25, 1.7, 0.6],
  [AttributeType.speed, 8, 0.15, 0.05],
];

/**
 * `column` selects base, growth per level or growth per thousand points, and `unit` breaks the
 * last one down to a single point. For quality 6, `maxHp` gets 400 * 1.4 = 560 as base, 26 * 1.4 =
 * 36.4 per level, and 9 * 1.4 / 1000 = 0.0126 per level and point. Six significant digits remove
 * the noise of binary fractions but keep such small values.
 */
const props = (factor: number, column: 1 | 2 | 3, unit = 1) =>
  growth.map(row => ({ type: row[0], incValue: Number(((row[column] * factor) / unit).toPrecision(6)) }));

/**
 * The `awakened` id uses the same offset of 100 as the awakened rows above. The recipe turns 60
 * fragments into 2500001 or 2500004 and shows the first of them, so without a horse of quality 6
 * `divine[0].refId` would throw on loading. Item texts repeat numbers, such as the sixty fragments
 * and the ten points per grain, and have to change with them.
 */
export default {
  battleHorseRef: [
    ...rows.map(row => (divine.includes(row) ? { ...row, awakened: row.refId + 100 } : row)),
    ...awakened,
  ],

  battleHorseQualityRef: qualities.map(({ factor, condition, ...quality }) => ({
    ...quality,
    baseProp: props(factor, 1),
    levelUpProp: props(factor, 2),
    cultivateUpProp: props(factor, 3, 1000),
    unlockExclusiveSkillCondition: condition as Record<number, number>,
  })),

  battleHorseLevelRef: numbers(1, 100).map(level => ({
    level,
    levelUpNeedExp: level > 1 ? rounded(8 * level ** 1.1) : 0,
    levelUpGoodRefId: fodder,
  })),

  battleHorseConfigRef: [
    { key: 'unlockBattleHorseSkillLevel', value: { 1: 1, 2: 10, 3: 20, 4: 40, 5: 60 } },
    {
      key: 'lockBattleHorseSkillCost',
      value: [50, 100, 200, 400, 800, 1600].map(number => [{ refId: diamonds, number }]),
    },
    {
      key: 'awakeCost',
      value: [
        { refId: spirit, number: 20 },
        { refId: grain, number: 300 },
      ],
    },
    { key: 'customizeSkill', value: { quality: 5, level: 1 } },
    { key: 'cultivateGood', value: { refId: grain, number: 10 } },
  ],

  itemRef_2: [
    item(fodder, '粮草', 3, '喂养战马，可提升战马等级。', {
      tips: '作用于:战马升级',
      goto: zhanma,
      obtainMethod: [eCARD_FUNCTION_TYPE.mainShop, battleHorseCardPool],
    }),
    item(grain, '精料', 4, '豆麦精料，一份可为战马增加十点培养值。', {
      tips: '作用于:战马培养',
      goto: zhanma,
      obtainMethod: [battleHorseCardPool],
    }),
    item(lasso, '套马杆', 5, '在皇家马场驯养战马所用。', {
      tips: '作用于:皇家马场',
      goto: battleHorseCardPool,
      obtainMethod: [eCARD_FUNCTION_TYPE.mainShop],
    }),
    item(teaching, '神驹百炼', 6, '任选一种马技，得一匹身怀此技的识途老马，可将其遗传给战马。', {
      tips: '作用于:战马技能',
      type: ITEM_TYPE.BATTLE_BAG_SKILL_CUSTOMIZATION,
      obtainMethod: [battleHorseCardPool],
    }),
    item(fragments, '神骏碎片', 6, '集齐六十片，可得赤兔或踏雪。', {
      tips: '作用于:战马合成',
      type: ITEM_TYPE.BATTLE_HORSE_DEBRIS,
      obtainMethod: [battleHorseCardPool],
    }),
    item(spirit, '天马之魂', 6, '神骏觉醒所需。', {
      tips: '作用于:战马觉醒',
      goto: zhanma,
      obtainMethod: [battleHorseCardPool],
    }),
  ],

  composeRef: [
    {
      refId: fragments,
      type: horseType,
      consumeGoods: [{ refId: fragments, number: 60 }],
      targetGoods: divine.map(({ refId }) => ({ refId })),
      showGoods: divine[0].refId,
    },
  ],

  shopRef: [
    wareRow(itemShop, 121, diamonds, ['粮草', fodder, 200, 40, daily(5), fromLevel(horseLevel)]),
    wareRow(itemShop, 122, diamonds, ['套马杆', lasso, 1, 180, daily(5), fromLevel(horseLevel)]),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.zhanmashengji,
      '战马',
      '六星以上的武将可骑乘战马，一匹战马只能由一名武将骑乘。',
      '消耗粮草可提升战马等级，等级提升后属性增长，并开启技能位。',
      '神骏品质的战马可觉醒，觉醒后开启第六个技能位。',
    ),
    helpText(
      NormalInfoType.zhanmajinengyichuan,
      '技能遗传',
      '选择一匹空闲战马，将其技能传给当前战马，来源战马随之消失，所耗粮草全部返还。',
      '同类技能只会被更好的替换；新技能先占用空技能位，没有空位时替换最弱的技能。',
      '锁定的技能不会被替换，锁定越多，花费越高。',
    ),
    helpText(
      NormalInfoType.zhanmapeiyang,
      '战马培养',
      '消耗精料或空闲战马可增加培养值，培养值越高，战马每级的成长越多。',
      '被消耗战马的粮草与精料全部返还。',
    ),
    helpText(
      NormalInfoType.zhanmachuancheng,
      '战马传承',
      '两匹战马互换后天增加的培养值，或附加技能，不消耗任何道具。',
      '战马的等级与专属技能不会改变。',
    ),
  ],
} satisfies Tables;
