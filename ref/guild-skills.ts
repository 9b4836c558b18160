import { AttributeType } from '#app/enum/fight';
import { Currency } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { numbers, rounded } from './shared/curves';
import { guildGoods } from './shared/guild-goods';
import { helpText } from './shared/help-text';
import { fighter, guard, mage, strategist } from './shared/hero-skills';

const { gold, diamonds } = Currency;
const highestLevel = 50;
const { atk, maxHp, def, critRate, damageDel, control, mAtkdamage } = AttributeType;

/** An attribute and its increase per level: an amount, or ten-thousandths if it is a percentage. */
type Gain = readonly [type: AttributeType, perLevel: number, isPercent?: 1];

const common: readonly Gain[] = [
  [atk, 18],
  [maxHp, 140],
  [def, 7],
];

/** Attributes that the heroes of each class can raise. */
const classes: readonly (readonly [type: number, name: string, gains: readonly Gain[]])[] = [
  [guard, '镇卫', [...common, [damageDel, 15, 1]]],
  [fighter, '猛将', [...common, [critRate, 20, 1]]],
  [strategist, '谋士', [...common, [control, 20, 1]]],
  [mage, '术士', [...common, [mAtkdamage, 20, 1]]],
];

const skills = classes.flatMap(([type, name, gains]) =>
  gains.map(([attribute, perLevel, isPercent = 0], at) => ({
    refId: 1_510_000 + type * 10 + at + 1,
    type,
    name,
    attribute,
    perLevel,
    isPercent,
  })),
);

export default {
  guildStarRef: skills.map(({ refId, type, name }) => ({ refId, type, name })),

  guildStarLevelRef: skills.flatMap(({ refId, attribute, perLevel, isPercent }) =>
    numbers(0, highestLevel).map(starLevel => ({
      starRefId: refId,
      starLevel,
      effect: [{ type: attribute, incValue: perLevel * starLevel }],
      isPercent,
      // The initial level is free.
      cost: starLevel
        ? [
            { refId: gold, number: rounded(4000 * starLevel ** 1.5) },
            { refId: guildGoods.merit, number: rounded(10 * starLevel ** 1.2) },
          ]
        : [],
    })),
  ),

  guildConfigRef: [
    { key: 'resetGuildConstellationCost', value: [{ refId: diamonds, number: 500 }] },
    // In ten-thousandths.
    { key: 'resetGuildConstellationGoldDiscount', value: 5000 },
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.lianmengjinengshuoming,
      '联盟技能',
      '四象星宿各护佑一种职业的武将，消耗铜钱与联盟贡献即可提升。',
      '每次提升，同一星宿的四项属性依次加强。',
      '重置星宿返还全部联盟贡献与一半铜钱。',
    ),
  ],
} satisfies Tables;
