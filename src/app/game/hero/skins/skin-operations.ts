/** `type` of `CmdSkinUpOrDownReqMsg`. */
export enum SkinOperation {
  wear = 1,
  takeOff = 2,
}
