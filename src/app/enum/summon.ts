/** Pools with the best heroes, and for everyday draws. */
export const SUMMON_TYPE_SUPER = 1001;
export const SUMMON_TYPE_NORMAL = 1002;
/** Pool that is paid with points from draws of the best heroes, and the VIP level that unlocks it. */
export const scorePoolId = 1003;
export const vipForScorePool = 3;
export const friendshipPoolId = 3001;
export const crazyThousandPoolId = 4001;
/** Pool of the dragon soul altar. */
export const altarPoolId = 5001;
/** Pool of the racecourse, where players tame horses. */
export const racecoursePoolId = 6001;

/** Kinds of pools: the `type` of `poolInfoRef`. */
export enum ePOOL_PRICE {
  DIAMAND = 1,
  DIMENSITY = 2,
  ACTIVITY = 3,
  SAGE = 4,
  FRIEND = 5,
  SCORE = 6,
  CRAZY_THOUSAND = 7,
}
