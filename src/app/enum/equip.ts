/** What requests ask for. The stand-in server reads these numbers, too. */
export enum EquipPutOnOrTakeOffType {
  PutOn = 1,
  TakeOff = 2,
}

export enum EquipComposeType {
  /** Tells what composing all of a kind would cost and give. */
  PREVIEW = 1,
  /** So many by one recipe. */
  NORMAL_FORGE_TYPE = 2,
  /** All of a kind. */
  ALL_FORGE_TYPE = 3,
}

/** Where a piece is looked at decides what can be done with it. */
export enum EquipInfoState {
  onHero = 1,
  inBag = 2,
  onlyShown = 3,
}

/** The kind of recipes that make equipment. */
export const equipmentRecipe = 2;
