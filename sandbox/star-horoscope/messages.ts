/*
 * Converts star teams and players into the bodies that clients receive. Nothing is stored:
 * `teamInfo` combines the team's placements with the heroes' current records on every call, so a
 * hero trained after being placed appears with its new values.
 */
import type { CmdStarsMonster, CmdStarsPlayer, CmdStarsTeam } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';
import { servers } from '#sandbox/core/servers';
import type { World } from '#sandbox/core/world';
import { playersIn } from '#sandbox/parties/parties';
import { mainTeam } from '#sandbox/people/player-card';
import { campOf, heroesIn, reliefSlot } from './line-up';
import type { StarTeam } from './teams';

export function teamInfo(world: World, team: StarTeam): Body<CmdStarsTeam> {
  // Built once for the whole team and divided among the members below. The result doesn't depend
  // on who receives it: `self` marks the captain's heroes for every viewer.
  const heroes = heroesIn(world, team).map(({ place, hero }): Body<CmdStarsMonster> => {
    // The relief in slot 6 shows the camp stored when it was placed, which is 0 if it had too few
    // stars. Heroes in slots 1 to 5 show their own camp.
    const isRelief = place.location === reliefSlot;
    return {
      playerId: place.owner,
      monsterUniqueId: hero.monsterUniqueId,
      location: place.location,
      self: place.owner === team.captain,
      type: isRelief ? 1 : 0,
      battle: place.battle,
      camp: isRelief ? place.camp : campOf(hero),
      power: hero.configInfo?.monsterPower,
      star: hero.star,
      level: hero.level,
      monsterRefId: hero.monsterRefId,
    };
  });
  return {
    teamId: team.id,
    name: team.name,
    powerLimit: Math.max(team.powerLimit, 0),
    audit: team.isScreened,
    rank: team.level,
    captainPlayerId: team.captain,
    applyList: team.applicants,
    saveTime: team.saveTime,
    members: playersIn(world, team).map(({ id, role }) => ({
      playerId: id,
      name: role.nickname,
      level: role.level,
      avatarRefId: role.avatarId,
      avatarFrameRefId: role.avatarFrameId,
      isHead: id === team.captain,
      isReady: team.ready.includes(id),
      monsters: heroes.filter(({ playerId }) => playerId === id),
    })),
  };
}

/** A player as shown in lists of applicants and players to invite. */
export function candidate(player: Player): Body<CmdStarsPlayer> {
  // The heroes come from the player's own main team, not from a star team's line-up, since
  // candidates may not have one. An unknown server leaves `serverName` undefined.
  const { id, role, serverId } = player;
  return {
    player: {
      playerId: id,
      name: role.nickname,
      level: role.level,
      avatarRefId: role.avatarId,
      avatarFrameRefId: role.avatarFrameId,
      serverName: servers.find(server => server.id === serverId)?.name,
      power: role.power,
    },
    monsters: mainTeam(player).map(({ monsterUniqueId, monsterRefId, level, star, caste }) => ({
      id: monsterUniqueId,
      monsterRefId,
      level,
      star,
      rank: caste,
    })),
  };
}
