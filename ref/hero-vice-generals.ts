/*
 * Builds everything around vice generals: their rows, attributes and skills by level, upgrade
 * costs, recipes from fragments, items, shop offers and help text. Most of it is generated from
 * `generals`, where type picks the attributes and the skill, and quality scales bonuses and costs.
 * A general added there also gets level rows and a recipe, and joins the chest of the name card
 * with the same count as the others.
 */
import { Camp } from '#app/enum/camp';
import { AttributeType } from '#app/enum/fight';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { numbers, rounded } from './shared/curves';
import { fragmentsOf, fromFragments } from './shared/fragments';
import { item } from './shared/goods';
import { helpText } from './shared/help-text';
import { randomChest } from './shared/random-chest';
import { fromLevel, itemShop, wareRow, weekly } from './shared/wares';

const { atk, maxHp, def, speed, critRate, critDamage, damageAdd, damageDel } = AttributeType;
const { gold, diamonds } = Currency;
/**
 * Item ids of the book that pays for levels and of the card that opens to a random general.
 */
const [drillBook, card] = [200_411, 200_412];
/**
 * In order: the level passed to fromLevel in the shop, the highest level of a general, the quality
 * from which generals have a skill, and the level at which it appears. The help text states the
 * last two in words.
 */
const [openLevel, highestLevel, orange, skillLevel] = [45, 5, 5, 3];
const wayToShop = eCARD_FUNCTION_TYPE.mainShop;
const wayToCopy = eCARD_FUNCTION_TYPE.FUJIANGFUBEN;

const [attacker, defender, helper] = [1, 2, 3];
const { wei, shu, wu, shen, mo } = Camp;

/** Attributes by type, at the first level and lowest quality. */
const strengths: Readonly<Record<number, readonly [AttributeType, number][]>> = {
  [attacker]: [
    [atk, 160],
    [maxHp, 600],
    [critRate, 60],
  ],
  [defender]: [
    [maxHp, 1400],
    [def, 90],
    [damageDel, 50],
  ],
  [helper]: [
    [atk, 90],
    [maxHp, 900],
    [speed, 4],
  ],
};

/** Skills of the best generals from the third level. */
const skills: Readonly<Record<number, readonly [text: string, AttributeType, perLevel: number]>> = {
  [attacker]: ['先登陷阵：主将暴击伤害提高N%', critDamage, 400],
  [defender]: ['坚壁清野：主将受到的伤害降低N%', damageDel, 150],
  [helper]: ['运筹策应：主将造成的伤害提高N%', damageAdd, 150],
};

/**
 * Qualities have to stay within 3 to 5, the range for which upgrade costs are generated. `type`
 * has to be one of the three keys of `strengths`, as effectOf looks it up without a check.
 */
const generals: [refId: number, name: string, camp: number, quality: number, type: number, desc: string][] = [
  [2_000_001, '周仓', shu, 5, defender, '关将军青龙刀，皆由我扛。'],
  [2_000_002, '关平', shu, 4, attacker, '随父征战，临难不去。'],
  [2_000_003, '曹洪', wei, 5, defender, '天下可无洪，不可无公。'],
  [2_000_004, '凌统', wu, 4, attacker, '三百壮士，护主出重围。'],
  [2_000_005, '蒋钦', wu, 3, helper, '弃江湖而从明主。'],
  [2_000_006, '马岱', shu, 5, attacker, '谁敢杀我？我敢杀你！'],
  [2_000_007, '向宠', shu, 3, helper, '性行淑均，晓畅军事。'],
  [2_000_008, '乐綝', wei, 4, attacker, '骁勇果毅，有父之风。'],
  [2_000_009, '李典', wei, 5, helper, '不以私憾忘公义。'],
  [2_000_010, '牛金', wei, 3, attacker, '率三百人，迎数万之敌。'],
  [2_000_011, '丁奉', wu, 5, attacker, '雪中奋短兵。'],
  [2_000_012, '潘璋', wu, 4, defender, '所领兵马不过数千，常如万人。'],
  [2_000_013, '龙且', shen, 5, attacker, '楚之骁将，勇冠诸军。'],
  [2_000_014, '季布', shen, 4, defender, '得黄金百斤，不如得季布一诺。'],
  [2_000_015, '钟离昧', shen, 3, helper, '素为楚将，汉王忌之。'],
  [2_000_016, '高顺', mo, 5, defender, '陷阵之营，攻无不破。'],
  [2_000_017, '华雄', mo, 4, attacker, '汜水关前，连斩数将。'],
  [2_000_018, '张梁', mo, 3, helper, '人公将军，据守广宗。'],
];

/** Fragments per general, by quality. */
const fragmentsNeeded = (quality: number): number => 10 * (quality - 2);

/**
 * The level part runs from 1 at level 1 to 3 at level 5, in steps of a half. Quality 3 at level 1
 * gives 2 * 1 = 2, and quality 5 at level 5 gives 4 * 3 = 12.
 */
const growth = (quality: number, level: number): number => (quality - 1) * (0.5 + level / 2);

/**
 * Scales the three attributes of a type by the same growth. A defender of quality 5 at level 3 has
 * growth 4 * 2 = 8, so 1400 HP become 11,200 before `rounded`.
 */
function effectOf(quality: number, type: number, level: number): AttributeEffect[] {
  return strengths[type].map(([attribute, amount]) => ({
    type: attribute,
    incValue: rounded(amount * growth(quality, level)),
  }));
}

function skillOf(quality: number, type: number, level: number) {
  // The empty object lets the caller spread the result: rows without a skill then lack both fields
  // instead of holding undefined.
  if (quality < orange || level < skillLevel) return {};
  const [text, attribute, perLevel] = skills[type];
  // Counts from level 1, although the skill appears at level 3, so it starts with two steps: 400 *
  // 2 = 800 for an attacker, and 1600 at level 5.
  const incValue = perLevel * (level - 1);
  // Values are in hundredths of a percent, so 800 reads as 8%. A defender at level 4 has 450,
  // which shows as 4.5%.
  return {
    skillDesc: text.replace('N', String(incValue / 100)),
    skillEffect: [{ type: attribute, incValue }],
  };
}

/**
 * Upgrade rows are listed under the level being left, and their costs are equal for the three
 * types. From level 4 at quality 5, a step takes 120 drill books, 1,200,000 gold and 2 copies.
 * Over the four steps the copies are 1, 1, 2 and 2, six in total, and none at quality 3. The star
 * 8 in the config is repeated in the help text.
 */
export default {
  assistantMonsterRef: generals.map(([refId, name, camp, order, type, desc]) => ({
    refId,
    name,
    icon: `副将_头像_${name}`,
    tips: '作用于:武将副将',
    desc,
    camp,
    order,
    type,
    obtainMethod: [wayToCopy, wayToShop],
  })),

  assistantMonsterMessageRef: generals.flatMap(([refId, , , quality, type]) =>
    numbers(1, highestLevel).map(level => ({
      refId,
      level,
      effect: effectOf(quality, type, level),
      ...skillOf(quality, type, level),
    })),
  ),

  // Levels cost drill books. Higher qualities also need copies of the general.
  assistantMonsterLevelRef: numbers(3, 5).flatMap(quality =>
    [attacker, defender, helper].flatMap(type =>
      numbers(1, highestLevel - 1).map(level => ({
        quality,
        type,
        level,
        sameNum: quality > 3 ? Math.ceil(level / 2) : 0,
        cost: [
          { refId: drillBook, number: 10 * (quality - 2) * level },
          { refId: gold, number: 100_000 * (quality - 2) * level },
        ],
      })),
    ),
  ),

  composeRef: generals.map(([refId, , , quality]) =>
    fromFragments(fragmentsOf(refId), fragmentsNeeded(quality), refId),
  ),

  assistantMonsterConfigRef: [
    { key: 'unlockMonsterStar', value: 8 },
    { key: 'highLevel', value: highestLevel },
  ],

  itemRef_2: [
    item(drillBook, '练兵册', 4, '副将升级所用。', {
      tips: '作用于:武将副将',
      obtainMethod: [wayToCopy, wayToShop],
    }),
    randomChest(
      card,
      '副将名帖',
      4,
      '打开可得一名副将',
      generals.map(([refId]) => ({ refId, number: 1 })),
      { obtainMethod: [wayToCopy, wayToShop] },
    ),
  ],

  shopRef: [
    wareRow(itemShop, 172, diamonds, ['练兵册', drillBook, 20, 100, weekly(20), fromLevel(openLevel)]),
    wareRow(itemShop, 173, diamonds, ['副将名帖', card, 1, 200, weekly(20), fromLevel(openLevel)]),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.fujiang,
      '副将',
      '八星以上的武将可带一名同阵营的副将，副将的属性计入主将。',
      '副将升级需消耗练兵册，紫色以上还需同名副将。',
      '橙色副将达到三级后领悟战法。',
    ),
  ],
} satisfies Tables;
