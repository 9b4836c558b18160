import { day } from '#sandbox/core/durations';
import { sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { openingTime } from '#sandbox/core/servers';
import { settingsOf } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { botsOf } from '#sandbox/people/bots';

/** What everybody begins a season with. */
const firstPoints = 1000;

interface Fighter {
  /** Nothing for who has only been praised. */
  points?: number;
  likes: number;
}

/** The arena of a server. */
interface Arena {
  season: number;
  /** Up to when its people have fought, in milliseconds. */
  time: number;
  /** By the ids of the players. Who has not fought in this season has no place. */
  fighters: Record<string, Fighter | undefined>;
}

const arenas = sharedState('arena', () => ({ ofServers: {} as Record<number, Arena> }));

export const arenaSetting = settingsOf('pLConfigRef');

export function arenaOf({ world, serverId }: Player): Arena {
  const { ofServers } = arenas(world);
  ofServers[serverId] ??= { season: seasonAt(world, serverId, world.now), time: world.now, fighters: {} };
  return ofServers[serverId];
}

// ---- The calendar. Seasons are counted from the day on which the server opened, 0 for the first.

export function seasonAt(world: World, serverId: number, moment: number): number {
  return Math.floor((moment - openingTime(world, serverId)) / seasonLength());
}

export function seasonTimes({ world, serverId }: Player): { startTime: number; endTime: number } {
  const season = seasonAt(world, serverId, world.now);
  const startTime = openingTime(world, serverId) + season * seasonLength();
  return { startTime, endTime: startTime + seasonLength() };
}

const seasonLength = (): number => arenaSetting('plSeasonDays') * day;

// ---- Points and places

/** All who have a place, the first one first. */
export function fightersOf(player: Player): readonly Player[] {
  const { fighters } = arenaOf(player);
  const pointsOf = ({ id }: Player) => fighters[id]?.points ?? 0;
  return player.world
    .allPlayers()
    .filter(({ id, serverId }) => serverId === player.serverId && fighters[id]?.points !== undefined)
    .sort((a, b) => pointsOf(b) - pointsOf(a));
}

/** 1 for the first; −1 for somebody without a place. */
export function rankOf(player: Player): number {
  return fightersOf(player).indexOf(player) + 1 || -1;
}

export function standingOf(player: Player): Readonly<Required<Fighter>> {
  return { points: firstPoints, likes: 0, ...arenaOf(player).fighters[player.id] };
}

export function hasPlace(player: Player): boolean {
  return arenaOf(player).fighters[player.id]?.points !== undefined;
}

/** Gives a player his place in this season, the last one at first. */
export function enrol(player: Player, points = firstPoints): Required<Fighter> {
  const fighter = known(player);
  fighter.points ??= points;
  return fighter as Required<Fighter>;
}

/** Counts that somebody was praised. That alone gives him no place. */
export function addPraise(player: Player): void {
  known(player).likes++;
}

function known(player: Player): Fighter {
  const { fighters } = arenaOf(player);
  fighters[player.id] ??= { likes: 0 };
  return fighters[player.id]!;
}

/** The people of a server are there from the first day of a season on, the strong ones in front. */
export function enrolBots({ world, serverId }: Player): void {
  for (const bot of botsOf(world, serverId)) {
    if (!hasPlace(bot)) enrol(bot, firstPoints + 6 * bot.role.level + (-bot.accountId % 20));
  }
}

/** Passes points from who has lost a fight to who has won it: more where nobody would have expected it. */
export function settle(winner: Player, loser: Player): { won: number; lost: number } {
  const [up, down] = [enrol(winner), enrol(loser)];
  const won = Math.min(Math.max(20 + Math.round((down.points - up.points) / 20), 5), 40);
  const lost = Math.min(Math.ceil(won / 2), down.points);
  up.points += won;
  down.points -= lost;
  return { won, lost };
}
