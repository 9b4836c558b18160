// Skills that hold as long as a hero wears the right things. Each has five levels, whose ids follow one another.

/** What four ornaments of a suit give, by its place in the list of suits. Its level is the star of the suit. */
export const suitSkillId = (suit: number): number => 750_001 + suit * 10;

/** What four gems may give together. */
export const gemSkillId = (combination: number): number => 751_001 + combination * 10;

/** What runes may have. Its level is the grade of the skill. */
export const runeSkillId = (skill: number): number => 752_001 + skill * 10;

/** What a hero may learn at the forge. It has one level. */
export const refiningSkillId = (skill: number): number => 753_001 + skill * 10;

/** What a guard does in one of the two formations of beads. It has one level. */
export const beadGuardSkillId = (formation: number, guard: number): number =>
  758_001 + formation * 100 + guard * 10;

/** What a divine weapon does. Its level is the star of the weapon. */
export const weaponSkillId = (weapon: number): number => 754_001 + (weapon % 1000) * 10;

/** What a talent does. Its level is that of the talent. */
export const talentSkillId = (talent: number): number => 757_001 + talent * 10;

/** What heroes learn as they awake. */
export const awakeningSkillId = 759_001;
