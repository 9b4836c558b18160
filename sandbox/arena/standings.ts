import { day } from '#sandbox/core/durations';
import { sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { openingTime } from '#sandbox/core/servers';
import { settingsOf } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { botsOf } from '#sandbox/people/bots';

/** Points at the beginning of a season. */
const firstPoints = 1000;

interface Fighter {
  /** `undefined` for players that were praised but haven't fought. */
  points?: number;
  likes: number;
}

/** The arena of one server. */
interface Arena {
  season: number;
  /** Time up to which bots' fights are simulated, in milliseconds. */
  time: number;
  /** Fighters by player id. Players without points in this season aren't ranked. */
  fighters: Record<string, Fighter | undefined>;
}

const arenas = sharedState('arena', () => ({ ofServers: {} as Record<number, Arena> }));

export const arenaSetting = settingsOf('pLConfigRef');

export function arenaOf({ world, serverId }: Player): Arena {
  const { ofServers } = arenas(world);
  ofServers[serverId] ??= { season: seasonAt(world, serverId, world.now), time: world.now, fighters: {} };
  return ofServers[serverId];
}

// ---- Seasons: the first one begins when the server opens, and has the number 0.

export function seasonAt(world: World, serverId: number, moment: number): number {
  return Math.floor((moment - openingTime(world, serverId)) / seasonLength());
}

export function seasonTimes({ world, serverId }: Player): { startTime: number; endTime: number } {
  const season = seasonAt(world, serverId, world.now);
  const startTime = openingTime(world, serverId) + season * seasonLength();
  return { startTime, endTime: startTime + seasonLength() };
}

const seasonLength = (): number => arenaSetting('plSeasonDays') * day;

// ---- Points and ranks

/** Returns all ranked players of the server, the best first. */
export function fightersOf(player: Player): readonly Player[] {
  const { fighters } = arenaOf(player);
  const pointsOf = ({ id }: Player) => fighters[id]?.points ?? 0;
  return player.world
    .allPlayers()
    .filter(({ id, serverId }) => serverId === player.serverId && fighters[id]?.points !== undefined)
    .sort((a, b) => pointsOf(b) - pointsOf(a));
}

/** Returns the player's rank, 1 for the best, or -1 for unranked players. */
export function rankOf(player: Player): number {
  return fightersOf(player).indexOf(player) + 1 || -1;
}

export function standingOf(player: Player): Readonly<Required<Fighter>> {
  return { points: firstPoints, likes: 0, ...arenaOf(player).fighters[player.id] };
}

export function isRanked(player: Player): boolean {
  return arenaOf(player).fighters[player.id]?.points !== undefined;
}

/** Adds a player to the ranking, unless the player is ranked already. Returns the player's entry. */
export function enrol(player: Player, points = firstPoints): Required<Fighter> {
  const fighter = ownRecordOf(player);
  fighter.points ??= points;
  return fighter as Required<Fighter>;
}

/** Counts a praise. It doesn't add the player to the ranking. */
export function addPraise(player: Player): void {
  ownRecordOf(player).likes++;
}

function ownRecordOf(player: Player): Fighter {
  const { fighters } = arenaOf(player);
  fighters[player.id] ??= { likes: 0 };
  return fighters[player.id]!;
}

/** Adds the server's bots to the ranking. Bots with higher levels start with more points. */
export function enrolBots({ world, serverId }: Player): void {
  for (const bot of botsOf(world, serverId)) {
    if (!isRanked(bot)) enrol(bot, firstPoints + 6 * bot.role.level + (-bot.accountId % 20));
  }
}

/** Transfers points from the loser to the winner: more if the winner had fewer points. */
export function transferPoints(winner: Player, loser: Player): { won: number; lost: number } {
  const [up, down] = [enrol(winner), enrol(loser)];
  const won = Math.min(Math.max(20 + Math.round((down.points - up.points) / 20), 5), 40);
  const lost = Math.min(Math.ceil(won / 2), down.points);
  up.points += won;
  down.points -= lost;
  return { won, lost };
}
