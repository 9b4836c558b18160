/** What a cell of the expedition's map holds. */
export enum ExpeditionGridType {
  Normal,
  Ornament,
  Event,
}

/** Kinds of events on the map: the `model` of `epicEventRef`. */
export enum ExpeditionGridEvent {
  monster = 1,
  buff,
  npc,
  itemBox,
  /** Bars the way until something else has happened. */
  roadBlock,
  hospital,
  wuguan,
  worship,
  transmit,
}
