/** What the lord's smithy takes: ore for each piece, drawings for a hotter fire, and charcoal that hurries it. */
export const [ore, drawings, charcoal] = [200601, 200602, 200603];

/** With it the mansion opens to the player. */
export const mansionLevel = 32;

/** Offices are counted from 1 to this one. Gear that is forged has the grade of the lord's. */
export const highestOffice = 10;
