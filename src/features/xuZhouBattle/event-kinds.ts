/** Events on the map: ids of `xuzhouBattleEventRef`, named by its `key`. */
export enum XZ_enent {
  /** Medicine. */
  jinchuangyao = 1,
  /** Poison. */
  duyao = 2,
  /** Token for a travelling merchant. */
  yunyoushangren = 3,
  /** Chest that needs a key. */
  baoxiang = 4,
  /** A single question, and a series of questions. */
  xueshitiaozhan1 = 5,
  xueshitiaozhan2 = 6,
  /** Betting house. */
  changlefang = 7,
  /** Encounter shop. */
  qiyushangdian = 8,
  /** Key, and supplies. */
  yaoshi = 9,
  junzi = 10,
}

/** How an event is handled: its `type` in `xuzhouBattleEventRef`. */
export enum EventType {
  /** Collected automatically. */
  collected = 1,
  /** Picked up with a tap. */
  pickedUp = 2,
  /** A tap opens its panel. */
  opened = 3,
}
