/*
 * Builds the tables for awakening heroes: the stars with their attributes, the costs, the odds of
 * brightness and a skill with several levels. The list of stars drives both the settings and the
 * thresholds of the skill, while the skill rows and the thresholds are tied together by ids that
 * count up from `awakeningSkillId`.
 */
import { AttributeType } from '#app/enum/fight';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';
import { smithyGoods } from './shared/equip-goods';
import { awakeningSkillId } from './shared/gear-skills';
import { helpText } from './shared/help-text';
import { passiveSkill, skillRows } from './shared/skill-rows';

const { atk, maxHp, def, speed, damageAdd, damageDel } = AttributeType;
const { critRate, critDamage, resistCrit, dodgeRate, hitRate, control, resistControl } = AttributeType;
/**
 * Sets the number of levels of each star and also of the shared skill. The five entries of `stuff`
 * and the last of `extraLevels` are written by hand and have to be adapted with it.
 */
const highestLevel = 5;

/**
 * The stars that a hero can awaken. Each raises an attribute by `addValue` per level. The random attributes are the
 * same one or one of `shares`. All values are in ten-thousandths.
 */
const stars = [
  {
    name: '破军星',
    type: atk,
    addValue: 400,
    shares: { [critRate]: 60, [critDamage]: 150, [damageAdd]: 50 },
  },
  { name: '天府星', type: maxHp, addValue: 500, shares: { [damageDel]: 40, [resistCrit]: 60 } },
  { name: '武曲星', type: def, addValue: 600, shares: { [damageDel]: 40, [dodgeRate]: 40 } },
  {
    name: '天机星',
    type: speed,
    addValue: 200,
    shares: { [hitRate]: 60, [control]: 40, [resistControl]: 40 },
  },
];

/**
 * At level 5 the first star gives 400 * 5 = 2000 attack, and its random attribute of the same type
 * is worth 400 / 4 = 100. Keys of `shares` arrive as strings and are converted back to numbers.
 * The chances of brightness add up to 100. Skill thresholds are sums over all four stars: 4, 8,
 * 12, 16 and 20, the last being reached only when every star is at level 5. `skillRows` is spread
 * first, so a table of the same name written below would replace its rows.
 */
export default {
  ...skillRows({
    firstId: awakeningSkillId,
    name: '星命觉醒',
    text: '造成的伤害提高N%',
    percentage: 10,
    skillType: passiveSkill,
    levels: highestLevel,
    raises: damageAdd,
  }),

  monsterAwakeConfigRef: [
    {
      key: 'stars',
      value: stars.map(({ name, type, addValue, shares }) => ({
        name,
        effect: numbers(1, highestLevel).map(level => ({ type, addValue: addValue * level })),
        extra: [
          { type, addValue: addValue / 4 },
          ...Object.entries(shares).map(([share, incValue]) => ({ type: Number(share), incValue })),
        ],
      })),
    },
    { key: 'extraLevels', value: [1, 3, 5] },
    {
      key: 'brightness',
      value: [
        { name: '微明', chance: 38 },
        { name: '清亮', chance: 30 },
        { name: '璀璨', chance: 18 },
        { name: '辉煌', chance: 10 },
        { name: '耀世', chance: 4 },
      ],
    },
    { key: 'washCost', value: { refId: smithyGoods.washing, number: 2 } },
    { key: 'stuff', value: [1, 1, 2, 2, 3].map(number => ({ star: 5, number })) },
  ],

  monsterAwakeStarSkillRef: numbers(1, highestLevel).map(level => ({
    level: level * stars.length,
    skillId: awakeningSkillId + level - 1,
  })),

  systemDescRef: [
    helpText(
      NormalInfoType.wujiangjuexing,
      '星命觉醒',
      '13星武将可觉醒命星，每次觉醒消耗同阵营的5星武将。',
      '命星提升武将的属性；1级、3级、5级时各得一条附加属性，可以洗炼。',
      '四颗命星的等级之和达到要求时，领悟或提升星命技能。',
    ),
    helpText(
      NormalInfoType.wujiangjuexingxilian,
      '星命洗炼',
      '洗炼会随机改变附加属性与其亮度，替换之前，原有的不会改变。',
      '属性与亮度可分别锁定，每锁定一项，多消耗一份洗炼水。',
    ),
  ],
} satisfies Tables;
