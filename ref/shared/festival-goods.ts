/** Goods of the festivals with a lottery. */
export const festivalGoods = {
  /** Prices of a draw: on May day, at the merge carnival, at mid-autumn and in the panda event. */
  hook: 202750,
  rocket: 202751,
  skyLantern: 202753,
  bamboo: 202754,
  /** Currency of the merge carnival's shop. */
  unityCoin: 202752,
  /** Tickets for the lottery on May day. */
  luckyTicket: 280057,
};
