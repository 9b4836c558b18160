import { CmdFriendshipPointState, CmdRedPointType } from '#app/generated/enums';
import type { CmdPlayerBasicInfoVO } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import { secondsPerDay } from '#sandbox/core/durations';
import { dailyState, playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { settingsOf } from '#sandbox/core/tables';
import { setBadge } from '#sandbox/red-dot/badges';
import { playerCard } from './player-card';
import { secondsAway } from './presence';

/** Friendship points that are unclaimed or were claimed today. */
interface Gift {
  sender: Int64;
  /** Date of the gift. With the sender, it identifies the gift. */
  day: string;
  /** Time in seconds. */
  sent: number;
  isTaken: boolean;
}

type Card = Body<CmdPlayerBasicInfoVO>;

const maxGiftAgeDays = 7;
const friendsTab = 1;
const giftsTab = 2;
const applicationsTab = 3;

export const friendData = playerState('friends', () => ({
  friends: [] as Int64[],
  /** Players who have asked for friendship. */
  applicants: [] as Int64[],
  blocked: [] as Int64[],
  gifts: [] as Gift[],
}));

/** Receivers of today's gifts, and the number of gifts claimed today. */
export const giftsToday = dailyState('friendship gifts', () => ({ receivers: [] as Int64[], taken: 0 }));

export const friendLimit = settingsOf('friendConfigRef');

export function areFriends(player: Player, other: Player): boolean {
  return friendData(player).friends.includes(other.id);
}

export function hasBlocked(player: Player, other: Int64): boolean {
  return friendData(player).blocked.includes(other);
}

// ---- Applying and ending

/** Asks a player for friendship. If that player has asked already, both become friends at once. */
export function applyTo(player: Player, other: Player): void {
  if (other === player) refuse('不能添加自己为好友');
  if (areFriends(player, other)) refuse('对方已是您的好友');
  if (hasBlocked(player, other.id)) refuse('对方在您的黑名单中');
  if (hasBlocked(other, player.id)) refuse('对方拒绝了您的好友申请');
  if (friendData(player).applicants.includes(other.id)) {
    befriend(player, other);
    return;
  }
  const { applicants } = friendData(other);
  if (applicants.includes(player.id)) refuse('已申请，请等待对方同意');
  if (applicants.length >= friendLimit('friendApply')) refuse('对方的申请列表已满');
  applicants.push(player.id);
  other.push('CmdFriendApplyBC', { basicInfo: friendCard(other, player) });
  updateBadges(other);
}

export function befriend(player: Player, other: Player): void {
  if (isFull(player)) refuse('好友数量已达上限');
  if (isFull(other)) refuse('对方好友数量已达上限');
  for (const [one, friend] of [
    [player, other],
    [other, player],
  ]) {
    if (!areFriends(one, friend)) friendData(one).friends.push(friend.id);
    removeApplicant(one, friend.id);
  }
}

export function isFull(player: Player): boolean {
  return friendData(player).friends.length >= friendLimit('friendMax');
}

export function removeApplicant(player: Player, id: Int64): void {
  const data = friendData(player);
  data.applicants = data.applicants.filter(other => other !== id);
  updateBadges(player);
}

export function endFriendship(player: Player, other: Player): void {
  for (const [one, { id }] of [
    [player, other],
    [other, player],
  ] as const) {
    const data = friendData(one);
    data.friends = data.friends.filter(friend => friend !== id);
    updateBadges(one);
  }
}

// ---- Friendship points

/** Sends a friend today's points. Returns whether that was possible. */
export function sendPoints(player: Player, friend: Player): boolean {
  if (!canGive(player, friend)) return false;
  const { seconds } = player.world;
  giftsToday(player).receivers.push(friend.id);
  friendData(friend).gifts.push({
    sender: player.id,
    day: TimeUtil.time2StringNo(player.world.now),
    sent: seconds,
    isTaken: false,
  });
  updateBadges(friend);
  return true;
}

/** Unclaimed gifts and those claimed today. Deletes expired ones. */
export function giftsOf(player: Player): readonly Gift[] {
  const data = friendData(player);
  const today = player.world.today / 1000;
  const oldest = today - maxGiftAgeDays * secondsPerDay;
  data.gifts = data.gifts.filter(({ sent, isTaken }) => sent >= (isTaken ? today : oldest));
  return data.gifts;
}

function canGive(player: Player, friend: Player): boolean {
  return areFriends(player, friend) && !giftsToday(player).receivers.includes(friend.id);
}

// ---- Messages to the client

/** Another player as an entry of the player's friend lists. */
export function friendCard(player: Player, other: Player, gift?: Gift): Card {
  const canTake = gift
    ? !gift.isTaken
    : giftsOf(player).some(({ sender, isTaken }) => sender === other.id && !isTaken);
  return {
    ...playerCard(other),
    secondsFromLastOnline: secondsAway(other),
    friendshipPointState: pointState(canGive(player, other), canTake),
    isApplied: friendData(other).applicants.includes(player.id),
  };
}

function pointState(canGive: boolean, canTake: boolean): CmdFriendshipPointState {
  if (canGive) {
    return canTake ? CmdFriendshipPointState.CAN_GIVE_OR_RECEIVED : CmdFriendshipPointState.ONLY_CAN_GIVE;
  }
  return canTake ? CmdFriendshipPointState.ONLY_CAN_RECEIVED : CmdFriendshipPointState.CANT_GIVE_OR_RECEIVED;
}

/**
 * Updates the badges. Call it when friends, gifts or applications have changed: the client reloads an open list when
 * its number changes.
 */
export function updateBadges(player: Player): void {
  const { friends, applicants } = friendData(player);
  const gifts = giftsOf(player).filter(({ isTaken }) => !isTaken);
  setBadge(player, CmdRedPointType.friend, friends.length, friendsTab);
  setBadge(player, CmdRedPointType.friend, gifts.length, giftsTab);
  setBadge(player, CmdRedPointType.friend, applicants.length, applicationsTab);
}
