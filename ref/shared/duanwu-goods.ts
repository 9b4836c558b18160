/** What the dragon boat festival takes, besides the tokens for bets. */
export const boatGoods = {
  /** Pays for a draw. */
  zongzi: 202700,
};
