// Each skill has five levels with consecutive ids.

export const beastSkillId = (beast: number): number => 700_001 + (beast % 1000) * 10;
export const beautySkillId = (beauty: number): number => 710_001 + (beauty % 1000) * 10;
/** Skill of several beauties together. */
export const jointSkillId = (beauty: number): number => 720_001 + (beauty % 1000) * 10;
export const ploySkillId = (ploy: number): number => 730_001 + (ploy % 1000) * 10;
