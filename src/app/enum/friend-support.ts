/** Modes in which friends lend each other heroes. */
export enum FriendSupportType {
  EXPEDITION = 0,
  ENDLESS_TRIL = 1,
  EPIC = 2,
  MINE = 3,
}

/** Team of each of these modes: the `refId` of `teamRef`. */
export const teamOfSupport: Readonly<Record<FriendSupportType, number>> = {
  [FriendSupportType.EXPEDITION]: 6,
  [FriendSupportType.ENDLESS_TRIL]: 9,
  [FriendSupportType.EPIC]: 19,
  [FriendSupportType.MINE]: 21,
};
