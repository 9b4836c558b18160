/*
 * Turns players and teams into the client's messages and pushes them. `memberInfo` is the basis:
 * `trioInfo` collects it for a whole team and removes hidden heroes for outsiders, and
 * `leaderInfo` and the pushes build on that. Nothing here changes a team, so callers finish their
 * changes before they notify.
 */
import { FormationType } from '#app/enum/formation';
import type {
  CmdThreeVThreePlayerInfo,
  CmdThreeVThreeTeamFormationVO,
  CmdThreeVThreeTeamInfo,
} from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import { teamOrMain } from '#sandbox/battle/armies';
import type { Player } from '#sandbox/core/player';
import { servers } from '#sandbox/core/servers';
import type { World } from '#sandbox/core/world';
import { playersIn } from '#sandbox/parties/parties';
import { mainTeam } from '#sandbox/people/player-card';
import { leader, placeOf, powerOf, type Trio } from './trios';

/** A player for the client, alone or as a member of a team. */
export function memberInfo(player: Player, trio?: Trio): Body<CmdThreeVThreePlayerInfo> {
  // Without a team, `captain` and `hidden` are both 0. A hidden member's heroes are still included
  // here; `trioInfo` takes them out.
  const { id, role, serverId } = player;
  return {
    playerId: id,
    avatarRefId: role.avatarId,
    avatarFrameRefId: role.avatarFrameId,
    level: role.level,
    captain: trio?.captain === id ? 1 : 0,
    bodyRefId: role.bodyRefId,
    nickname: role.nickname,
    monster: mainTeam(player, FormationType.threeVthree).map(({ onBattlePos: location, ...hero }) => ({
      monsterRefId: hero.monsterRefId,
      level: hero.level,
      star: hero.star,
      caste: hero.caste,
      location,
    })),
    power: role.power,
    hidden: trio?.hidden === id ? 1 : 0,
    serverId,
  };
}

/** @param viewer - sees hidden heroes only as a member of the team */
export function trioInfo(viewer: Player, trio: Trio): Body<CmdThreeVThreeTeamInfo> {
  const { world } = viewer;
  const isOwn = trio.members.includes(viewer.id);
  const members = playersIn(world, trio).map(player => memberInfo(player, trio));
  // For outsiders a hidden member stays in the list with name and power, and only the heroes are
  // emptied.
  return {
    teamId: trio.id,
    teamName: trio.name,
    totalPower: powerOf(world, trio),
    signUp: trio.isSignedUp ? 1 : 0,
    powerLimit: trio.powerLimit,
    levelLimit: trio.levelLimit,
    memberList: members.map(member => (member.hidden && !isOwn ? { ...member, monster: [] } : member)),
    rank: placeOf(world, trio),
    score: trio.score,
    audit: trio.isScreened ? 1 : 0,
  };
}

/** The best team and its captain's server. */
export function leaderInfo(viewer: Player) {
  const { world } = viewer;
  const best = leader(world);
  // Before any team has scored and without a former champion there is nothing to show. The empty
  // object adds no fields when callers spread it.
  if (!best) return {};
  // The captain may not be found, and then the server name stays undefined.
  const home = world.findPlayer(best.captain)?.serverId;
  return { showTeam: trioInfo(viewer, best), serverName: servers.find(({ id }) => id === home)?.name };
}

/** The members in their order, with their line-ups. */
export function orderOf(world: World, trio: Trio): Body<CmdThreeVThreeTeamFormationVO>[] {
  return playersIn(world, trio).map((player, at) => {
    const { id, role, records } = player;
    const formation = records.CmdFormationVO.get(teamOrMain(player, FormationType.threeVthree));
    const monsters = formation.monsters.map(place => {
      // A hero without a record keeps its place in the formation, but its details are undefined.
      const { monsterRefId, level, star, caste } = records.CmdMonsterVO.find(place.monsterUniqueId) ?? {};
      return { ...place, monsterRefId, level, star, caste };
    });
    // The formation is copied with the extended heroes, so the player's stored record stays as it
    // is. `order` counts from 1.
    return {
      playerId: id,
      nickname: role.nickname,
      power: role.power,
      formation: { ...formation, monsters },
      order: at + 1,
      hidden: trio.hidden === id ? 1 : 0,
    };
  });
}

/** Sends the team's state to its members, except the player who changed it. */
export function notifyMembers(world: World, trio: Trio, except?: Player): void {
  // Each recipient gets a message built for them. The team must already be in its new state, as
  // recipients and content are both read from it now.
  for (const player of playersIn(world, trio)) {
    if (player !== except && player.connection) {
      player.push('CmdThreeVThreeMyTeamBC', { teamInfo: trioInfo(player, trio) });
      // The list of applicants may have changed, or the captain.
      if (player.id === trio.captain) notifyCaptain(player, trio);
    }
  }
}

/**
 * Pushes without checking the connection; `notifyMembers` checks it before calling.
 */
export function notifyCaptain(captain: Player, trio: Trio): void {
  captain.push('CmdThreeVThreeApplyBC', { players: applicantsOf(captain.world, trio) });
}

/**
 * `flatMap` drops ids for which no player is found, because an empty array adds nothing.
 */
export const applicantsOf = (world: World, { applicants }: Trio) =>
  applicants.flatMap(id => world.findPlayer(id) ?? []).map(player => memberInfo(player));
