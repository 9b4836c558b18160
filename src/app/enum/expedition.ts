/** Contents of a cell on the expedition's map. */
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
  /** Blocks the way until another event is completed. */
  roadBlock,
  hospital,
  wuguan,
  worship,
  transmit,
}
