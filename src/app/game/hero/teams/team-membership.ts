import { DI } from '#app/controller/di';
import type { CmdFormationVO, CmdMonsterFormation } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';

/** Teams, or the places of one team. */
export type TeamsOrPlaces = readonly CmdFormationVO[] | readonly CmdMonsterFormation[];

/** Whether a hero of the player stands in one of the teams or is ready to relieve it, or stands on one of the places. */
export function isInTeam(heroId: Int64, list: TeamsOrPlaces): boolean {
  return areTeams(list) ? list.some(team => hasHero(team, heroId)) : list.some(isPlaceOf(heroId));
}

/** The teams in which the hero is, by their ids; of places the one where he stands. */
export function teamsOf(heroId: Int64, list: TeamsOrPlaces): number[] {
  if (areTeams(list)) return list.filter(team => hasHero(team, heroId)).map(team => team.teamRefId);
  return list
    .filter(isPlaceOf(heroId))
    .slice(0, 1)
    .map(place => place.location);
}

export function relieves(heroId: Int64, { relief }: CmdFormationVO): boolean {
  const hero = relief?.monster;
  // Friends lend heroes for that, whose ids may be those of own ones.
  return hero?.monsterUniqueId === heroId && hero.playerId === DI.CacheMgr.getCmdPlayer()?.playerId;
}

function hasHero(team: CmdFormationVO, heroId: Int64): boolean {
  return team.monsters.some(isPlaceOf(heroId)) || relieves(heroId, team);
}

function isPlaceOf(heroId: Int64): (place: CmdMonsterFormation) => boolean {
  return place => place.monsterUniqueId === heroId;
}

function areTeams(list: TeamsOrPlaces): list is readonly CmdFormationVO[] {
  return list.length > 0 && 'monsters' in list[0];
}
