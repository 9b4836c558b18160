/** Where the team marches. Each value is also the id of the scene that is shown there by default. */
export enum AutoBattleSceneType {
  /** The underground palace. */
  mojin = 2,
  /** The campaign. */
  noraml = 3,
  grass = 4,
}
