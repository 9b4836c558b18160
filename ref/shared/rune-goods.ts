/** Goods for changing runes. */
export const runeGoods = {
  dust: 200_350,
  /** Locks an attribute or skill while the rune is rerolled. */
  chain: 200_351,
  pearl: 200_352,
};
