import { AttributeType } from '#app/enum/fight';
import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';
import { awakeningSkillId } from './shared/gear-skills';
import { passiveSkill, skillRows } from './shared/skill-rows';

const { atk, maxHp, def, speed, damageAdd } = AttributeType;
const highestLevel = 5;

/** The stars that a hero wakes: each raises one of his attributes by so many hundredths a level. */
const stars = [
  { name: '破军星', type: atk, addValue: 400 },
  { name: '天府星', type: maxHp, addValue: 500 },
  { name: '武曲星', type: def, addValue: 600 },
  { name: '天机星', type: speed, addValue: 200 },
];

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
      value: stars.map(({ name, type, addValue }) => ({
        name,
        effect: numbers(1, highestLevel).map(level => ({ type, addValue: addValue * level })),
      })),
    },
    // How many heroes of his own camp each level takes.
    { key: 'stuff', value: [1, 1, 2, 2, 3].map(number => ({ star: 5, number })) },
  ],

  monsterAwakeStarSkillRef: numbers(1, highestLevel).map(level => ({
    level: level * stars.length,
    skillId: awakeningSkillId + level - 1,
  })),
} satisfies Tables;
