/** Variants of a player's card that don't belong to a kind of battle: see `showLayerRoleInfo`. */
export enum CardView {
  otherServer = -1,
  ownServer = 0,
  arena = 1,
  /** A player on the sky ladder. */
  ladder = 2,
  /** An opponent on the sky ladder whom the player can challenge. */
  ladderRival = 3,
}
