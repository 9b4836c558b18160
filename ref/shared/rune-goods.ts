/** What runes are changed with. */
export const runeGoods = {
  dust: 200_350,
  /** Keeps a part of a rune as it is meanwhile. */
  chain: 200_351,
  pearl: 200_352,
};
