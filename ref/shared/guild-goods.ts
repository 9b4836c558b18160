/** What members earn for the guild or from it: rows of `sundriesRef`. */
export const guildGoods = {
  /** Buys in the guild's shop, and teaches its skills. */
  merit: 1_500_012,
  // These go to the guild.
  prestige: 1_503_001,
  experience: 1_503_002,
  /** Raises a member's activity. What is left of it is gone at the end of a week. */
  activity: 1_503_003,
  /** Won in wars against other guilds, and spent in the shop that follows them. */
  warCoin: 1_503_004,
};
