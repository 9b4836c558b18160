/**
 * Kinds of hall records; `CmdSageRecordListReqMsg` passes the number on with its request.
 */
export enum SageRecordType {
  All = 0,
  Summon = 1,
  Purchase = 2,
}
