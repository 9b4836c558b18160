/** Operation codes of requests. The stand-in server uses them, too. */
export enum RunePutOnOrTakeOffType {
  PutOn = 1,
  TakeOff = 2,
}

/** Purpose of a selection of runes. */
export enum RuneChooseComposeType {
  /** Fusing in the workshop. */
  RUNE_COMPOSE = 1,
  RUNE_ORDER_LEVEL_UP = 2,
}
