/** Goods of the soul event. */
export const soulGoods = {
  /** Price of a draw. */
  banner: 202650,
  /** Currency of its shop. */
  jade: 202651,
  /** Points for the daily chests: id of a row of `sundriesRef`. */
  fire: 1500070,
};
