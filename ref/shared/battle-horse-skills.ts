/** The first of the three levels of what horses learn; their ids follow one another. */
export const horseSkillId = (kind: number, quality: number): number => 760_001 + kind * 100 + quality * 10;

/** The skill that only one kind of horse has, by its place in the stable. */
export const ownHorseSkillId = (horse: number): number => 765_001 + horse * 10;
