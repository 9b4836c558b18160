/** Goods for the lord's forge: material of the gear, for upgrades, and for speeding them up. */
export const [ore, drawings, charcoal] = [200601, 200602, 200603];

/** Player level that unlocks the lord's mansion. */
export const mansionLevel = 32;

/** Number of offices. Forged gear has the office as its grade. */
export const highestOffice = 10;
