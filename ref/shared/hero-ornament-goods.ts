/** Goods for ornaments. */
export const ornamentGoods = {
  /** Currency of their shop: id of a row of `sundriesRef`. */
  coin: 1_500_030,
  /** Raises levels and stars. */
  whetstone: 200_330,
  /** Refines ornaments and turns them into others. */
  jade: 200_331,
  /** Locks an attribute during refining. */
  charm: 200_332,
  /** Contains an ornament. */
  casket: 200_333,
};
