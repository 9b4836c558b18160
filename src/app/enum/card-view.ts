/** How a player's card shows him, where no kind of battle says it: see `showLayerRoleInfo`. */
export enum CardView {
  otherServer = -1,
  ownServer = 0,
  arena = 1,
  /** Somebody on the sky ladder. */
  ladder = 2,
  /** Somebody on the sky ladder whom the player can challenge for his place. */
  ladderRival = 3,
}
