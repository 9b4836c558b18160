/** What requests ask for. The stand-in server reads these numbers, too. */
export enum RunePutOnOrTakeOffType {
  PutOn = 1,
  TakeOff = 2,
}

/** What runes are chosen for. */
export enum RuneChooseComposeType {
  /** To be fused in the workshop. */
  RUNE_COMPOSE = 1,
  RUNE_ORDER_LEVEL_UP = 2,
}
