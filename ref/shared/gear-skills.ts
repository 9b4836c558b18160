// Skills that hold as long as a hero wears the right things. Each has five levels, whose ids follow one another.

/** What four ornaments of a suit give, by its place in the list of suits. Its level is the star of the suit. */
export const suitSkillId = (suit: number): number => 750_001 + suit * 10;

/** What four gems may give together. */
export const gemSkillId = (combination: number): number => 751_001 + combination * 10;
