/** Places where the team marches. Each value is also the id of the default scene. */
export enum AutoBattleSceneType {
  /** Underground palace. */
  mojin = 2,
  /** Campaign. */
  noraml = 3,
  grass = 4,
}
