import { DI } from '#app/controller/di';
import type { CmdFormationVO, CmdMonsterFormation } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';

/** Teams, or the slots of a single team. */
export type TeamsOrSlots = readonly CmdFormationVO[] | readonly CmdMonsterFormation[];

/** Returns whether a hero of the player belongs to one of the teams, also as relief, or stands on one of the slots. */
export function isInTeam(heroId: Int64, list: TeamsOrSlots): boolean {
  return areTeams(list) ? list.some(team => hasHero(team, heroId)) : list.some(isSlotOf(heroId));
}

/** Returns the ids of a hero's teams. For a list of slots, returns the number of his slot. */
export function teamsOf(heroId: Int64, list: TeamsOrSlots): number[] {
  if (areTeams(list)) return list.filter(team => hasHero(team, heroId)).map(team => team.teamRefId);
  return list
    .filter(isSlotOf(heroId))
    .slice(0, 1)
    .map(place => place.location);
}

export function isRelief(heroId: Int64, { relief }: CmdFormationVO): boolean {
  const hero = relief?.monster;
  // The relief may be a lent hero, whose id may equal that of an own one.
  return hero?.monsterUniqueId === heroId && hero.playerId === DI.CacheMgr.getCmdPlayer()?.playerId;
}

function hasHero(team: CmdFormationVO, heroId: Int64): boolean {
  return team.monsters.some(isSlotOf(heroId)) || isRelief(heroId, team);
}

function isSlotOf(heroId: Int64): (place: CmdMonsterFormation) => boolean {
  return place => place.monsterUniqueId === heroId;
}

function areTeams(list: TeamsOrSlots): list is readonly CmdFormationVO[] {
  return list.length > 0 && 'monsters' in list[0];
}
