// What a run through the valley is like, for client, server and tables.

/** The heroes of a run, and the holders of a floor. */
export const enemyNumber = 5;
/** So many heroes fight a holder. */
export const battleMonsterNumber = 1;
export const resetTimeDay = 3;

const firstFloor = 36_000_001;
export const firstStageId = firstFloor;
/** From the third floor on the player may skip fights. */
export const skipFightRefId = firstFloor + 2 * enemyNumber;

/** What the keys need that do much at once: how far the player has once come, or else his VIP level, and how strong he is. */
export const requireMaxStage = 4 * enemyNumber;
export const requireVIPLevel = 5;
export const requireMaxPower = 400_000;

/** What is found on the way: rows of `sundriesRef`. */
export const drugRefId = 1_500_450;
export const poisonRefId = 1_500_451;
export const shopRefId = 1_500_452;
export const keyRefId = 1_500_453;

/** The shops of those who are met on the way: rows of `shopLabelRef`. */
export const encounterShop = 23;
export const merchantShop = 24;
