// What a run through the valley is like, for client, server and tables.

/** The heroes of a run, and the holders of a floor. */
export const enemyNumber = 5;
/** How many heroes fight a holder. */
export const battleMonsterNumber = 1;
export const resetTimeDay = 3;

export const firstStageId = 36_000_001;
/** From the third floor on the player may skip fights. */
export const skipFightRefId = firstStageId + 2 * enemyNumber;

/** For the keys that do much at once: how many places the player has once taken, or else his VIP level. */
export const requireMaxStage = 4 * enemyNumber;
export const requireVIPLevel = 5;
/** For the same keys: how strong the heroes of a run have been. */
export const requireMaxPower = 2_400_000;

/** What is found on the way: rows of `sundriesRef`. */
export const drugRefId = 1_500_450;
export const poisonRefId = 1_500_451;
export const shopRefId = 1_500_452;
export const keyRefId = 1_500_453;

/** The shops of those who are met on the way: rows of `shopLabelRef`. */
export const encounterShop = 23;
export const merchantShop = 24;
