/** Goods of guilds: ids of `sundriesRef`. */
export const guildGoods = {
  /** Currency of the guild's shop and skills. */
  merit: 1_500_012,
  // These belong to the guild.
  prestige: 1_503_001,
  experience: 1_503_002,
  /** Raises a member's activity level. It expires at the end of the week. */
  activity: 1_503_003,
  /** Reward of guild wars, and currency of their shop. */
  warCoin: 1_503_004,
};
