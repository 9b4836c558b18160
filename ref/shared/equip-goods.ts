/** What equipment is improved with, besides the stones and charms that other features give, too. */
export const smithyGoods = {
  /** Gives a red piece another star. */
  tempering: 200_320,
  /** Makes a piece with all its stars one of another set. */
  recasting: 200_321,
  /** With it refining can't fail. */
  certain: 200_461,
  /** With it a failure costs one level less. */
  guarding: 200_463,
  /** Rolls anew what refining has added, and what the stars of a hero give besides. */
  washing: 200_464,
  // These serve for smelting.
  soul: 200_465,
  fire: 200_466,
};
