import type { RefRow } from '#app/ref/ref-rows';
import { findRow } from '#sandbox/core/tables';
import type { Fighter } from './fighter';
import { effectsOf } from './skill-use';

type Skill = RefRow<'skillRef'>;

const commonAttack = 0;
const passiveSkill = 1;
/** Number of turns between two active skills. */
const skillCooldown = 2;
/** Healers keep their skill until an ally is below this share of HP. */
const worthHealing = 0.8;

/** Returns the skills that apply as soon as the fighter joins. */
export function passiveSkills(fighter: Fighter): Skill[] {
  return skillsOf(fighter).filter(({ skillType }) => skillType[0] === passiveSkill);
}

/**
 * Returns the skill for the fighter's next turn: the active one if it is ready and useful, otherwise the basic attack.
 */
export function chooseSkill(fighter: Fighter, fighters: readonly Fighter[]): Skill {
  const skills = skillsOf(fighter);
  const great = skills.find(({ skillType }) => skillType[0] > passiveSkill);
  if (great && !fighter.skillCooldown && isWorthIt(great, fighter, fighters)) {
    fighter.skillCooldown = skillCooldown;
    return great;
  }
  fighter.skillCooldown = Math.max(fighter.skillCooldown - 1, 0);
  return skills.find(({ skillType }) => skillType[0] === commonAttack)!;
}

function isWorthIt(skill: Skill, { camp }: Fighter, fighters: readonly Fighter[]): boolean {
  if (!effectsOf(skill.id).some(({ does }) => does === 'heal')) return true;
  return fighters.some(
    other => other.camp === camp && other.arrival !== undefined && other.hp < other.maxHp * worthHealing,
  );
}

/** Returns the rows of the fighter's skills. Each level has a row of its own, with consecutive ids. */
function skillsOf(fighter: Fighter): Skill[] {
  return fighter.entry.hero.skill.map(
    ({ skillRefId, level }) => findRow('skillRef', skillRefId + level - 1, 'id')!,
  );
}
