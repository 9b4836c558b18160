import { secondsPerDay, secondsPerHour } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';

/** Returns whether the server plays this player. */
export function isBot({ accountId }: Player): boolean {
  return accountId < 0;
}

/** Seconds since a player was last online, or 0 if online now. */
export function secondsAway(player: Player): number {
  if (isBot(player)) return secondsAsleep(player);
  return player.connection ? 0 : Math.max(player.world.seconds - player.lastSeen, 1);
}

/** Seconds since a bot was last online, or 0 if online now. Each bot has its own hours, mostly in the evening. */
function secondsAsleep({ accountId, world }: Player): number {
  const number = -accountId;
  const begins = ((number % 3 ? 14 : 6) + (number % 7)) * secondsPerHour;
  const lasts = (3 + (number % 5)) * secondsPerHour;
  const timeOfDay = (world.now - world.today) / 1000;
  const since = Math.floor((timeOfDay - begins + secondsPerDay) % secondsPerDay);
  return Math.max(since - lasts, 0);
}
