/** The styles of the numbers that float above fighters. */
export enum NumberKind {
  hurt = 0,
  healed = 1,
  shielded = 2,
  critical = 3,
}
