/** What the war for cities uses up. */
export const warGoods = {
  stones: 202200,
  /** Soothes an army's pride. */
  tea: 202201,
  /** Heals an army. */
  medicine: 202202,
  /** Pays in the war's own shop. */
  merit: 1500011,
  /** Raise the level of the pass. */
  points: 1500019,
  passLevel: 1500020,
} as const;
