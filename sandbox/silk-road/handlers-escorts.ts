/*
 * Lets a player list friends, ask one to escort a caravan, and answer such a request from someone
 * else. Requests live in a list shared by the world: the select handler adds to it, and the
 * operate handler takes from it before a caravan may start. Requests to bots are answered from the
 * same list by the hook below.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { areFriends, friendData } from '#sandbox/people/friends';
import { mainTeam, playerCard } from '#sandbox/people/player-card';
import {
  answerEscortRequests,
  EscortStatus,
  escort,
  escortedGrade,
  escortStatus,
  requestEscort,
  takeRequest,
} from './escorts';
import { traderOf, walksLeft } from './traders';

/**
 * Works through the due requests of the whole world, not just this player's, so one player's
 * activity can also start another player's caravan.
 */
export function afterRequest(player: Player): void {
  if (isFunctionOpen(player, eCARD_FUNCTION_TYPE.silkroad)) answerEscortRequests(player.world);
}

export default handlers({
  CmdSilkFriendListReqMsg(player) {
    const { world, role } = player;
    // Friends that `findPlayer` doesn't know become an empty array, which `flatMap` drops.
    const friends = friendData(player).friends.flatMap(id => world.findPlayer(id) ?? []);
    return {
      selfPower: role.power,
      friend: friends.map(friend => ({
        info: {
          info: { info: playerCard(friend).info },
          power: friend.role.power,
          monsters: mainTeam(friend).map(hero => friend.records.CmdMonsterVO.get(hero.monsterUniqueId!)),
        },
        status: escortStatus(player, friend),
      })),
    };
  },

  CmdSilkFriendSelectReqMsg(player, { friendPlayerId }) {
    const friend = player.world.getPlayer(friendPlayerId);
    if (!areFriends(player, friend)) refuse('对方不是您的好友');
    if (traderOf(player).level < escortedGrade) refuse('仅六品商队可请好友护卫');
    if (walksLeft(player) <= 0) refuse('运输剩余次数不足，请等待恢复');
    // `free` has no entry in `obstacles`, so its reason is undefined and the request goes on.
    const reason = obstacles[escortStatus(player, friend)];
    if (reason) refuse(reason);
    requestEscort(player, friend);
    return { friendPlayerId };
  },

  /** Accepts or declines another player's request for an escort. */
  CmdSilkFriendSelectOperateReqMsg(friend, { friendPlayerId, agree }) {
    const { world } = friend;
    const player = world.getPlayer(friendPlayerId);
    // Taken before `agree` is looked at, so declining removes the request too, and a second answer
    // finds nothing.
    const isOpen = takeRequest(world, player.id, friend.id);
    // `escort` runs only for a request that was accepted and hasn't expired. It checks the grade
    // and the walks again, since the player may have sent the caravan since asking.
    if (agree && !(isOpen && escort(player, friend))) refuse('好友的商队已经启程');
  },
});

const obstacles: Partial<Record<EscortStatus, string>> = {
  [EscortStatus.unavailable]: '好友暂时无法护卫',
  [EscortStatus.escorts]: '好友正在护卫',
  [EscortStatus.asked]: '1分钟内不可重复申请',
};
