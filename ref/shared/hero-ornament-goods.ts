/** What ornaments are bought with and worked on. */
export const ornamentGoods = {
  /** Pays in their shop: a row of `sundriesRef`. */
  coin: 1_500_030,
  /** Raises levels and stars. */
  whetstone: 200_330,
  /** Refines an ornament, or changes it into another one. */
  jade: 200_331,
  /** Keeps an attribute as it is meanwhile. */
  charm: 200_332,
  /** Holds an ornament. */
  casket: 200_333,
};
