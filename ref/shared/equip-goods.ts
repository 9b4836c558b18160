/** Goods for improving equipment. */
export const smithyGoods = {
  /** Raises the star of a red piece. */
  tempering: 200_320,
  /** Turns a piece with all its stars into one of another suit. */
  recasting: 200_321,
  /** Makes refining always succeed. */
  certain: 200_461,
  /** Reduces the loss of a failed refining by one level. */
  guarding: 200_463,
  /** Rerolls the attributes of refined equipment and of awakened stars. */
  washing: 200_464,
  // For smelting.
  soul: 200_465,
  fire: 200_466,
};
