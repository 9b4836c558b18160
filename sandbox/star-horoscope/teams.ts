import type { Int64 } from '#framework/proto/int64';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { rows } from '#sandbox/core/tables';
import { Parties, type Party } from '#sandbox/parties/parties';

/** A hero in the shared line-up. */
export interface PlacedHero {
  owner: Int64;
  hero: Int64;
  /** From 1 to 5, or 6 for the relief. */
  location: number;
  /** Whether the relief fights, and the camp that it counts for. */
  battle: boolean;
  camp: number;
}

/** A team that fights the guardian of a star. */
export interface StarTeam extends Party {
  /** The guardian: a row of `starsChallengeRef`. */
  level: number;
  places: PlacedHero[];
  /** Members who have confirmed the line-up. */
  ready: Int64[];
  /** Time of the last change of the line-up, in milliseconds. */
  saveTime: number;
}

export const starTeams = new Parties<StarTeam>('star teams');

export const highestLevel = (): number => rows('starsChallengeRef').rows.length;

export const teamOf = (player: Player): StarTeam => starTeams.findOf(player) ?? refuse('请先加入队伍');

export function createTeam(
  founder: Player,
  { level, powerLimit, isScreened }: Pick<StarTeam, 'level' | 'powerLimit' | 'isScreened'>,
): StarTeam {
  const name = `${founder.role.nickname}的队伍`;
  const saveTime = founder.world.now;
  return starTeams.found(
    founder,
    { name, powerLimit, levelLimit: -1, isScreened },
    { level, places: [], ready: [], saveTime },
  );
}

/** Removes a player from a team, and the player's heroes from its line-up. */
export function leaveTeam(team: StarTeam, player: Player): void {
  starTeams.removeMember(team, player);
  team.ready = team.ready.filter(id => id !== player.id);
  changeLineUp(
    team,
    team.places.filter(({ owner }) => owner !== player.id),
    player.world.now,
  );
}

export function changeLineUp(team: StarTeam, places: PlacedHero[], now: number): void {
  team.places = places;
  team.saveTime = Math.max(now, team.saveTime + 1);
}
