/** What a player adds to a refining for luck. */
export enum LuckyOption {
  none,
  /** It can't fail. */
  certain,
  /** Ten percent more often it succeeds. */
  better,
  /** A failure costs one level less. */
  guarded,
}
