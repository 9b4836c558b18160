import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Int64 } from '#framework/proto/int64';
import { escapeMarkup } from '#platform/text/markup';
import { sharedState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import type { World } from '#sandbox/core/world';
import { friendData } from '#sandbox/people/friends';
import { isBot, secondsAway } from '#sandbox/people/presence';
import { sendCaravan } from './caravans';
import { road } from './road';
import { addToLog, RoadEvent, spendWalk, traderOf, walksLeft } from './traders';

/** Only caravans of this grade can be escorted. */
export const escortedGrade = 6;
/** Friends with more than this many times the player's power can't be asked. */
const maxPowerRatio = 1.2;
/** Times in seconds: before the same friend can be asked again, before a request expires, and before bots answer. */
const [requestCooldown, requestTimeout, botAnswerDelay] = [60, 300, 8];

interface EscortRequest {
  from: Int64;
  to: Int64;
  /** Time in seconds. */
  time: number;
}

const escortRequests = sharedState('silk appeals', () => ({ open: [] as EscortRequest[] }));

/** Values that the client expects. */
export enum EscortStatus {
  free = 0,
  unavailable = 1,
  escorts = 2,
  asked = 3,
}

export function escortStatus(player: Player, friend: Player): EscortStatus {
  const { world } = player;
  if (road(world).caravans.some(({ guard }) => guard === friend.id)) return EscortStatus.escorts;
  const isAsked = escortRequests(world).open.some(
    ({ from, to, time }) => from === player.id && to === friend.id && time + requestCooldown > world.seconds,
  );
  if (isAsked) return EscortStatus.asked;
  const canCome =
    !secondsAway(friend) &&
    isFunctionOpen(friend, eCARD_FUNCTION_TYPE.silkroad) &&
    friend.role.power < maxPowerRatio * player.role.power;
  return canCome ? EscortStatus.free : EscortStatus.unavailable;
}

export function requestEscort(player: Player, friend: Player): void {
  const { world, id, role } = player;
  const { open } = escortRequests(world);
  const others = open.filter(({ from, to, time }) => {
    return (from !== id || to !== friend.id) && time + requestTimeout > world.seconds;
  });
  escortRequests(world).open = [...others, { from: id, to: friend.id, time: world.seconds }];
  friend.push('CmdSilkFriendSelectBC', { friendPlayerId: id, friendPlayerName: role.nickname });
}

/**
 * Makes a bot ask an online friend for an escort. Each player gets only one such request at a time. Returns whether a
 * friend was asked.
 */
export function requestEscortFromPlayer(bot: Player): boolean {
  const { world } = bot;
  const isAsked = ({ id }: Player) =>
    escortRequests(world).open.some(({ to, time }) => to === id && time + requestTimeout > world.seconds);
  const friend = friendData(bot)
    .friends.flatMap(id => world.findPlayer(id) ?? [])
    .find(other => !isBot(other) && escortStatus(bot, other) === EscortStatus.free && !isAsked(other));
  if (!friend) return false;
  traderOf(bot).level = escortedGrade;
  requestEscort(bot, friend);
  return true;
}

/** Removes a request for an escort. Returns whether it was still valid. */
export function takeRequest(world: World, from: Int64, to: Int64): boolean {
  const { open } = escortRequests(world);
  const found = open.find(each => each.from === from && each.to === to);
  escortRequests(world).open = open.filter(each => each !== found);
  return !!found && found.time + requestTimeout > world.seconds;
}

/** Sends a caravan with a friend as escort. Returns whether that was still possible. */
export function escort(player: Player, friend: Player): boolean {
  if (traderOf(player).level < escortedGrade || walksLeft(player) <= 0) return false;
  if (escortStatus(player, friend) === EscortStatus.escorts) return false;
  sendCaravan(player, traderOf(player).level, { guard: friend.id });
  spendWalk(player);
  traderOf(player).level = 1;
  addToLog(player, RoadEvent.escorted, '好友护卫您的六品商队启程');
  addToLog(friend, RoadEvent.escorted, `您护卫${escapeMarkup(player.role.nickname)}的六品商队启程`);
  player.push('CmdSilkFriendAgreeBC', { friendPlayerName: friend.role.nickname });
  return true;
}

/** Makes bots accept requests for escorts after a short delay. */
export function answerEscortRequests(world: World): void {
  const due = escortRequests(world).open.filter(({ time }) => time + botAnswerDelay <= world.seconds);
  for (const { from, to } of due) {
    const [player, friend] = [world.findPlayer(from), world.findPlayer(to)];
    if (!player || !friend || !isBot(friend)) continue;
    if (takeRequest(world, from, to)) escort(player, friend);
  }
}
