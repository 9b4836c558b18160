import { secondsPerDay, secondsPerHour } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';

/** Whether nobody plays him: he is one of the people of his server. */
export function isBot({ accountId }: Player): boolean {
  return accountId < 0;
}

/** For how many seconds a player has been away; 0 for one who is there. */
export function secondsAway(player: Player): number {
  if (isBot(player)) return secondsAsleep(player);
  return player.connection ? 0 : Math.max(player.world.seconds - player.lastSeen, 1);
}

/**
 * For how many seconds somebody has slept; 0 while he is up. Everybody keeps to his own hours, more of them in the
 * evening.
 */
function secondsAsleep({ accountId, world }: Player): number {
  const number = -accountId;
  const begins = ((number % 3 ? 14 : 6) + (number % 7)) * secondsPerHour;
  const lasts = (3 + (number % 5)) * secondsPerHour;
  const timeOfDay = (world.now - world.today) / 1000;
  const since = Math.floor((timeOfDay - begins + secondsPerDay) % secondsPerDay);
  return Math.max(since - lasts, 0);
}
