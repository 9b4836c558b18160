/*
 * Builds the bonuses that a team gains as its beads are enhanced: two steps of plain attributes,
 * then two formations that give skills. A formation's skills appear twice, as ids in its guard row
 * and as full rows in the skill tables. Both places compute the id with beadGuardSkillId from the
 * same pair of indexes, which is what links them.
 */
import { AttributeType } from '#app/enum/fight';
import type { Tables } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { beadGuardSkillId } from './shared/gear-skills';
import { joined, passiveSkill, skillRows } from './shared/skill-rows';

const { atk, def, maxHp, damageDel, beTreated, dodgeRate, mAtkdamage, critDamage } = AttributeType;

interface GuardSkill {
  /**
   * The two characters before the dot choose the icon: '白虎·金身' gives forge/白虎.
   */
  name: string;
  /**
   * Keeps the letter N where the figure belongs; the figure itself stands in percentage, such as
   * 10 for '防御提高N%'.
   */
  text: string;
  percentage: number;
  /**
   * A reduction is expressed as a raise too: less damage taken raises damageDel.
   */
  raises: AttributeType;
}

/** Skills that the formations give to the heroes of each class: 白虎, 玄武, 朱雀, 青龙. */
const formations: readonly { name: string; needs: number; skills: readonly GuardSkill[] }[] = [
  {
    name: '四象护体阵',
    needs: 30,
    skills: [
      { name: '白虎·金身', text: '防御提高N%', percentage: 10, raises: def },
      { name: '玄武·磐石', text: '受到的伤害降低N%', percentage: 8, raises: damageDel },
      { name: '朱雀·涅槃', text: '受到的治疗提高N%', percentage: 15, raises: beTreated },
      { name: '青龙·云隐', text: '闪避率提高N%', percentage: 6, raises: dodgeRate },
    ],
  },
  {
    name: '四象诛仙阵',
    needs: 40,
    skills: [
      { name: '白虎·破军', text: '攻击提高N%', percentage: 12, raises: atk },
      { name: '玄武·镇海', text: '生命提高N%', percentage: 15, raises: maxHp },
      { name: '朱雀·焚天', text: '法术伤害提高N%', percentage: 12, raises: mAtkdamage },
      { name: '青龙·惊雷', text: '暴击伤害提高N%', percentage: 20, raises: critDamage },
    ],
  },
];

const share = (type: AttributeType, addValue: number): AttributeEffect => ({ type, addValue });

/**
 * The thresholds rise from row to row: 10, 20, 30, 40. The first two rows carry extraEffect and no
 * skills, the formations the reverse. Ids follow positions, so the last skill of the second
 * formation is beadGuardSkillId(1, 3) in both places; putting a formation or skill in the middle
 * shifts the ids after it, whereas appending keeps them.
 */
export default {
  preciousBeadGuardRef: [
    {
      name: '四象初成',
      activateEnhanceNum: 10,
      extraEffect: [share(atk, 300), share(maxHp, 300)],
      skill: [],
    },
    {
      name: '四象大成',
      activateEnhanceNum: 20,
      extraEffect: [share(atk, 500), share(maxHp, 500)],
      skill: [],
    },
    ...formations.map(({ name, needs, skills }, formation) => ({
      name,
      activateEnhanceNum: needs,
      extraEffect: [],
      skill: skills.map((_skill, guard) => beadGuardSkillId(formation, guard)),
    })),
  ],

  ...joined(
    formations.flatMap(({ skills }, formation) =>
      skills.map((skill, guard) =>
        skillRows({
          ...skill,
          firstId: beadGuardSkillId(formation, guard),
          icon: `forge/${skill.name.slice(0, 2)}`,
          skillType: passiveSkill,
          levels: 1,
        }),
      ),
    ),
  ),
} satisfies Tables;
