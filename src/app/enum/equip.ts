/** Values of equipment requests. The stand-in server uses them, too. */
export enum EquipPutOnOrTakeOffType {
  PutOn = 1,
  TakeOff = 2,
}

export enum EquipComposeType {
  /** Returns what composing all pieces of a kind would cost and yield. */
  PREVIEW = 1,
  /** Composes a given number of pieces with one recipe. */
  NORMAL_FORGE_TYPE = 2,
  /** Composes all pieces of a kind. */
  ALL_FORGE_TYPE = 3,
}

/** Where a piece's details were opened. Determines the available buttons. */
export enum EquipInfoState {
  onHero = 1,
  inBag = 2,
  onlyShown = 3,
}

/** `type` of recipes that make equipment. */
export const equipmentRecipe = 2;
