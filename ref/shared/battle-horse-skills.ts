/** First id of a learnable skill. Its three levels have consecutive ids. */
export const horseSkillId = (kind: number, quality: number): number => 760_001 + kind * 100 + quality * 10;

/** Id of a horse's exclusive skill, by its position in the list of horses. */
export const ownHorseSkillId = (horse: number): number => 765_001 + horse * 10;
