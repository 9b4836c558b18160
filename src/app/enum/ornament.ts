/** Kinds of what players wear. */
export enum ORNAMENT_TYPE {
  head = 1,
  headFrame = 2,
  /** The figure as which a player appears. */
  style = 3,
  title = 4,
  /** The bubble around what he says. */
  talk = 5,
}

/** Where a player's record names what he wears of each kind. */
export const wornFields = {
  [ORNAMENT_TYPE.head]: 'avatarId',
  [ORNAMENT_TYPE.headFrame]: 'avatarFrameId',
  [ORNAMENT_TYPE.style]: 'bodyRefId',
  [ORNAMENT_TYPE.title]: 'titleRefId',
  [ORNAMENT_TYPE.talk]: 'chatBubbleRefId',
} as const;
