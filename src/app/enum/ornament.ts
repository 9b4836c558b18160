/** Kinds of ornaments that players wear. */
export enum ORNAMENT_TYPE {
  head = 1,
  headFrame = 2,
  /** Figure that represents the player. */
  style = 3,
  title = 4,
  /** Chat bubble. */
  talk = 5,
}

/** Fields of the player's record with the worn ornament of each kind. */
export const wornFields = {
  [ORNAMENT_TYPE.head]: 'avatarId',
  [ORNAMENT_TYPE.headFrame]: 'avatarFrameId',
  [ORNAMENT_TYPE.style]: 'bodyRefId',
  [ORNAMENT_TYPE.title]: 'titleRefId',
  [ORNAMENT_TYPE.talk]: 'chatBubbleRefId',
} as const;
