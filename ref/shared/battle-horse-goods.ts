/** What war horses are won with and grow on. */
export const horseGoods = {
  /** Raises a horse's level. */
  fodder: 200501,
  /** Cultivates a horse. */
  grain: 200502,
  /** Pays for a draw on the royal racecourse. */
  lasso: 200503,
  /** Becomes an old horse with a skill that the player chooses. */
  teaching: 200504,
  fragments: 200505,
  /** Awakens a divine horse. */
  spirit: 200506,
};
