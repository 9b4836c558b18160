/** Goods of the city war. */
export const warGoods = {
  stones: 202200,
  /** Reduces an army's pride. */
  tea: 202201,
  /** Heals an army. */
  medicine: 202202,
  /** Currency of the city war's shop. */
  merit: 1500011,
  /** Raises the level of the pass. */
  points: 1500019,
  passLevel: 1500020,
} as const;
