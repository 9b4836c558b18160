/** What the festivals with a lottery take. */
export const festivalGoods = {
  /** Each pays for a draw: on labour day, at the carnival of merged servers, at mid-autumn and with the pandas. */
  hook: 202750,
  rocket: 202751,
  skyLantern: 202753,
  bamboo: 202754,
  /** What the carnival's shop takes. */
  unityCoin: 202752,
  /** What is thrown into the pond of labour day. */
  luckyTicket: 280057,
};
