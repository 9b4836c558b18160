// Passive skills of gear. Each has up to five levels with consecutive ids.

/** Skill of four ornaments of a suit, by its index. The level is the suit's star. */
export const suitSkillId = (suit: number): number => 750_001 + suit * 10;

/** Skill of a combination of four gems. */
export const gemSkillId = (combination: number): number => 751_001 + combination * 10;

/** Skill of a rune. The level is the skill's grade. */
export const runeSkillId = (skill: number): number => 752_001 + skill * 10;

/** Skill from refining equipment, with a single level. */
export const refiningSkillId = (skill: number): number => 753_001 + skill * 10;

/** Skill of a guard in one of the two formations of beads, with a single level. */
export const beadGuardSkillId = (formation: number, guard: number): number =>
  758_001 + formation * 100 + guard * 10;

/** Skill of a divine weapon. The level is the weapon's star. */
export const weaponSkillId = (weapon: number): number => 754_001 + (weapon % 1000) * 10;

/** Skill of a talent, with the same level. */
export const talentSkillId = (talent: number): number => 757_001 + talent * 10;

/** Skill of awakened heroes. */
export const awakeningSkillId = 759_001;
