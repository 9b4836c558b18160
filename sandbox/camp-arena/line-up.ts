/*
 * Checks and saves the teams that a player sends for one camp's contests. `lineUp` first looks for
 * team ids and heroes used twice across the request, then `checkTeam` tests each team on its own.
 * Only when nothing is refused does it write to `lineUps` and let `enlist` copy the heroes, so a
 * refused request leaves the earlier teams in place.
 */
import { Camp } from '#app/enum/camp';
import type { CmdSportsFormation } from '#app/generated/messages';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { findRow, getRow } from '#sandbox/core/tables';
import { bondOwnerOf } from '#sandbox/hero/heroes';
import { enlist, heroOf, lineUps, type SavedTeam } from './teams';

const places = [1, 2, 3, 4, 5];

/** Returns whether the player has a hero that can fight for the camp. */
export function hasFighters({ records }: Player, camp: number): boolean {
  const isOfCamp = (refId: number) => findRow('monsterRef', refId)?.camp === camp;
  // Matches the camp conditions in `checkTeam`: the camp is taken from the hero's row, and heroes
  // turned to `Camp.hun` don't count.
  return records.CmdMonsterVO.all().some(hero => hero.camp !== Camp.hun && isOfCamp(hero.monsterRefId));
}

/** Saves the player's teams for a camp's contests. Refuses invalid teams. */
export function lineUp(player: Player, camp: number, formations: readonly CmdSportsFormation[]): void {
  const teams = formations.map(({ id, tlFormationOrder }) => ({
    id,
    places: tlFormationOrder.map(({ location, monsterId }) => ({ location, monsterId })),
  }));
  const heroes = teams.flatMap(team => team.places.map(({ monsterId }) => monsterId));
  if (hasTwins(teams.map(({ id }) => id)) || hasTwins(heroes)) refuse('同一武将只能编入一组');
  for (const team of teams) checkTeam(player, camp, team);
  // Must precede `enlist`, which reads the heroes to copy from `lineUps`.
  lineUps(player)[camp] = teams;
  enlist(player, camp);
}

function checkTeam(player: Player, camp: number, team: SavedTeam): void {
  const { monsterNum } = getRow('sportsFormationRef', team.id, 'id');
  const locations = team.places.map(({ location }) => location);
  if (locations.length > monsterNum) refuse('阵容已满');
  if (hasTwins(locations) || !locations.every(location => places.includes(location))) refuse('站位有误');
  // A hero that the player has used up can stay in a team, because `heroOf` falls back to the copy
  // from the last `enlist`.
  const heroes = team.places.map(
    ({ monsterId }) =>
      player.records.CmdMonsterVO.find(monsterId) ?? heroOf(player, camp, monsterId) ?? refuse('武将不存在'),
  );
  if (hasTwins(heroes.map(({ monsterRefId }) => monsterRefId))) refuse('已上阵同类武将');
  for (const hero of heroes) {
    if (findRow('monsterRef', hero.monsterRefId)?.camp !== camp) refuse('只能上阵本届阵营的武将');
    if (hero.camp === Camp.hun) refuse('魂武将请先转换阵营，才能上阵');
    if (bondOwnerOf(player, hero.monsterUniqueId)) refuse('该武将已被羁绊');
  }
}

const hasTwins = (values: readonly number[]): boolean => new Set(values).size < values.length;
