/** Goods for war horses. */
export const horseGoods = {
  /** Raises a horse's level. */
  fodder: 200501,
  /** Raises a horse's cultivation. */
  grain: 200502,
  /** Price of a draw for horses. */
  lasso: 200503,
  /** Gives an old horse with a skill that the player chooses. */
  teaching: 200504,
  fragments: 200505,
  /** Awakens a divine horse. */
  spirit: 200506,
};
