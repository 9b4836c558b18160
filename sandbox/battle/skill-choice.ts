import type { RefRow } from '#app/ref/ref-rows';
import { findRow } from '#sandbox/core/tables';
import type { Fighter } from './fighter';
import { effectsOf } from './skill-use';

type Skill = RefRow<'skillRef'>;

const commonAttack = 0;
const passiveSkill = 1;
/** A great skill comes with every third turn. */
const turnsBetween = 2;
/** Healers wait until somebody has lost as much. */
const worthHealing = 0.8;

/** Those that hold from the moment when a fighter comes. */
export function passiveSkills(fighter: Fighter): Skill[] {
  return skillsOf(fighter).filter(({ skillType }) => skillType[0] === passiveSkill);
}

/** What a fighter does in his turn. */
export function chooseSkill(fighter: Fighter, fighters: readonly Fighter[]): Skill {
  const skills = skillsOf(fighter);
  const great = skills.find(({ skillType }) => skillType[0] > passiveSkill);
  if (great && !fighter.wait && isWorthIt(great, fighter, fighters)) {
    fighter.wait = turnsBetween;
    return great;
  }
  fighter.wait = Math.max(fighter.wait - 1, 0);
  return skills.find(({ skillType }) => skillType[0] === commonAttack)!;
}

function isWorthIt(skill: Skill, { camp }: Fighter, fighters: readonly Fighter[]): boolean {
  if (!effectsOf(skill.id).some(({ does }) => does === 'heal')) return true;
  return fighters.some(
    other => other.camp === camp && other.arrival !== undefined && other.hp < other.maxHp * worthHealing,
  );
}

/** Each level of a skill has a row, whose ids follow one another. */
function skillsOf(fighter: Fighter): Skill[] {
  return fighter.entry.hero.skill.map(
    ({ skillRefId, level }) => findRow('skillRef', skillRefId + level - 1, 'id')!,
  );
}
