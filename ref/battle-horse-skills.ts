/*
 * Generates the passive skills of battle horses. Each learnable kind is multiplied by three
 * qualities into `variants`, which feed both the skill rows and the table that lists a skill's
 * quality and level. Exclusive skills have a single level and go into the skill rows alone. Ids of
 * both sorts depend on the position in the lists, so new entries belong at the end.
 */
import { AttributeType } from '#app/enum/fight';
import type { Tables } from '#app/ref/ref-rows';
import { horseSkillId, ownHorseSkillId } from './shared/battle-horse-skills';
import { numbers } from './shared/curves';
import { joined, passiveSkill, skillRows } from './shared/skill-rows';

/** Skills that horses can learn, with the percentage at the first level and lowest quality. */
const kinds = [
  { name: '冲阵', icon: '冲', text: '战马攻击提高N%', percentage: 6, raises: AttributeType.atk },
  { name: '健体', icon: '虎', text: '战马生命提高N%', percentage: 6, raises: AttributeType.maxHp },
  { name: '披甲', icon: '盾', text: '战马防御提高N%', percentage: 6, raises: AttributeType.def },
  { name: '追风', icon: '风', text: '战马速度提高N%', percentage: 6, raises: AttributeType.speed },
  { name: '破敌', icon: '破', text: '骑乘者暴击率提高N%', percentage: 2, raises: AttributeType.critRate },
  { name: '惊雷', icon: '雷', text: '骑乘者暴击伤害提高N%', percentage: 4, raises: AttributeType.critDamage },
  { name: '灵跃', icon: '闪避', text: '骑乘者闪避率提高N%', percentage: 2, raises: AttributeType.dodgeRate },
  { name: '稳蹄', icon: '箭', text: '骑乘者命中率提高N%', percentage: 3, raises: AttributeType.hitRate },
  { name: '护主', icon: '反', text: '骑乘者伤害减免提高N%', percentage: 2, raises: AttributeType.damageDel },
  { name: '摧锋', icon: '斩', text: '骑乘者伤害加成提高N%', percentage: 2, raises: AttributeType.damageAdd },
];

/** Factors for purple, orange and red skills. */
const qualities = { 3: 1, 4: 1.75, 5: 2.5 };
/**
 * Used for the skill rows and again for `battleHorseAttachedSkillRef`, so that both cover the same
 * levels.
 */
const levels = 3;

/**
 * Percentages are rounded to whole numbers, halves upwards: 6 gives 6, 11 (from 10.5) and 15,
 * while 2 gives 2, 4 (from 3.5) and 5. `same` is shared by the three qualities of a kind.
 */
const variants = kinds.flatMap((kind, index) =>
  Object.entries(qualities).map(([quality, factor]) => ({
    ...kind,
    same: index + 1,
    quality: Number(quality),
    firstId: horseSkillId(index + 1, Number(quality)),
    icon: `技能_${kind.icon}`,
    percentage: Math.round(kind.percentage * factor),
  })),
);

/** The exclusive skills of horses. */
const ownSkills = [
  {
    name: '烈焰奔腾',
    icon: '火',
    text: '骑乘者伤害加成提高N%',
    percentage: 10,
    raises: AttributeType.damageAdd,
  },
  {
    name: '檀溪飞跃',
    icon: '水',
    text: '骑乘者闪避率提高N%',
    percentage: 6,
    raises: AttributeType.dodgeRate,
  },
  {
    name: '负箭疾驰',
    icon: '千里奔袭',
    text: '骑乘者伤害减免提高N%',
    percentage: 5,
    raises: AttributeType.damageDel,
  },
  {
    name: '踏雪长嘶',
    icon: '怒',
    text: '骑乘者暴击伤害提高N%',
    percentage: 18,
    raises: AttributeType.critDamage,
  },
  { name: '踏月夜行', icon: '冰', text: '骑乘者命中率提高N%', percentage: 9, raises: AttributeType.hitRate },
  {
    name: '黄蹄飞电',
    icon: '落雷',
    text: '骑乘者暴击率提高N%',
    percentage: 4,
    raises: AttributeType.critRate,
  },
  {
    name: '汗血千里',
    icon: '血',
    text: '骑乘者治疗加成提高N%',
    percentage: 7,
    raises: AttributeType.treatment,
  },
  {
    name: '负重行军',
    icon: '疾行',
    text: '骑乘者受疗加成提高N%',
    percentage: 3,
    raises: AttributeType.beTreated,
  },
  {
    name: '紫电穿林',
    icon: '龙',
    text: '骑乘者物理增伤提高N%',
    percentage: 3,
    raises: AttributeType.pAtkdamage,
  },
  {
    name: '青云踏草',
    icon: '速',
    text: '骑乘者法术增伤提高N%',
    percentage: 3,
    raises: AttributeType.mAtkdamage,
  },
  {
    name: '老马识途',
    icon: '骑',
    text: '骑乘者抗控率提高N%',
    percentage: 2,
    raises: AttributeType.resistControl,
  },
];

/**
 * `same` and `quality` are kept out of the call to `skillRows`. `same` is then added to each
 * finished row of `skillRef`, so all levels and qualities of a kind can be recognised as one
 * skill.
 */
const learnt = variants.map(({ same, quality, ...skill }) => {
  const rows = skillRows({ ...skill, skillType: passiveSkill, levels });
  return { ...rows, skillRef: rows.skillRef.map(row => ({ ...row, same })) };
});

/**
 * The id comes from the index alone, so reordering `ownSkills` would give horses each other's
 * skills.
 */
const own = ownSkills.map(({ icon, ...skill }, index) =>
  skillRows({
    ...skill,
    icon: `技能_${icon}`,
    firstId: ownHorseSkillId(index),
    skillType: passiveSkill,
    levels: 1,
  }),
);

export default {
  ...joined([...learnt, ...own]),

  battleHorseAttachedSkillRef: variants.flatMap(({ quality, firstId }) =>
    numbers(1, levels).map(level => {
      // Level 1 is `firstId` itself and level 3 is `firstId` + 2, which must match the ids that
      // `skillRows` gives to the levels.
      const skill = firstId + level - 1;
      return { refId: skill, skill, quality, level };
    }),
  ),
} satisfies Tables;
