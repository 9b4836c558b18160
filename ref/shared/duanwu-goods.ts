/** Goods of the dragon boat festival, except the tokens for bets. */
export const boatGoods = {
  /** Price of a draw. */
  zongzi: 202700,
};
