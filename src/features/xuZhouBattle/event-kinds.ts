/** What can lie on the way, by the `key` of its row in `xuzhouBattleEventRef`: the numbers are the ids of the rows. */
export enum XZ_enent {
  /** Medicine. */
  jinchuangyao = 1,
  /** Poison. */
  duyao = 2,
  /** The token of a travelling merchant. */
  yunyoushangren = 3,
  /** A chest that takes a key. */
  baoxiang = 4,
  /** A single question, and several in a row. */
  xueshitiaozhan1 = 5,
  xueshitiaozhan2 = 6,
  /** The betting house. */
  changlefang = 7,
  /** Somebody who sells what he has, and is gone. */
  qiyushangdian = 8,
  /** A key, and supplies. */
  yaoshi = 9,
  junzi = 10,
}

/** What the map does with an event: the `type` of its row. */
export enum EventType {
  /** It flies to the player by itself. */
  collected = 1,
  /** It is picked up with a tap. */
  pickedUp = 2,
  /** A tap opens its panel. */
  opened = 3,
}
