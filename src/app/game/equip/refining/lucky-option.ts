/** Charm for a refining attempt. */
export enum LuckyOption {
  none,
  /** The attempt always succeeds. */
  certain,
  /** Adds 10 % to the success rate. */
  better,
  /** A failure costs one level less. */
  guarded,
}
