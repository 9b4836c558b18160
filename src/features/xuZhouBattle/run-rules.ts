// Rules of a run, used by client, server and tables.

/** Number of heroes in a run, and of enemies on a floor. */
export const enemyNumber = 5;
/** Number of heroes in a fight. */
export const battleMonsterNumber = 1;
export const resetTimeDay = 3;

export const firstStageId = 36_000_001;
/** Fights can be skipped from the third floor on. */
export const skipFightRefId = firstStageId + 2 * enemyNumber;

/** Automatic answers need this many beaten stages, or the VIP level below. */
export const requireMaxStage = 4 * enemyNumber;
export const requireVIPLevel = 5;
/** Automatic fights need this much power. */
export const requireMaxPower = 2_400_000;

/** Items from the map: ids in `sundriesRef`. */
export const drugRefId = 1_500_450;
export const poisonRefId = 1_500_451;
export const shopRefId = 1_500_452;
export const keyRefId = 1_500_453;

/** Shops of the events: ids in `shopLabelRef`. */
export const encounterShop = 23;
export const merchantShop = 24;
