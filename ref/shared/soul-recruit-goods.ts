/** What the hall of souls takes and gives. */
export const soulGoods = {
  /** Calls a soul. */
  banner: 202650,
  /** Pays in the exchange. */
  jade: 202651,
  /** Fills the lanterns of the days: a row of `sundriesRef`. */
  fire: 1500070,
};
