/** The pool with the best heroes, and the one for every day. */
export const SUMMON_TYPE_SUPER = 1001;
export const SUMMON_TYPE_NORMAL = 1002;
/** The pool that points from the best one pay for, and the VIP level from which on they do. */
export const scorePoolId = 1003;
export const vipForScorePool = 3;
export const friendshipPoolId = 3001;
export const crazyThousandPoolId = 4001;
/** The pool of the dragons' altar. */
export const altarPoolId = 5001;
/** The pool of the royal racecourse, where horses are tamed. */
export const racecoursePoolId = 6001;

/** The kinds of pools: the column `type` of `poolInfoRef`. */
export enum ePOOL_PRICE {
  DIAMAND = 1,
  DIMENSITY = 2,
  ACTIVITY = 3,
  SAGE = 4,
  FRIEND = 5,
  SCORE = 6,
  CRAZY_THOUSAND = 7,
}
