/** What `CmdSkinUpOrDownReqMsg` asks for. */
export enum SkinOperation {
  wear = 1,
  takeOff = 2,
}
