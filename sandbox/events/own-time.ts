import { secondsPerDay } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';

const arrivals = playerState('firstDay', () => ({ start: 0 }));

/**
 * Sets the player's first day.
 *
 * @param today start of the day, in milliseconds
 */
export function setFirstDay(player: Player, today: number): void {
  arrivals(player).start = today / 1000;
}

/** Time of an event that is counted from each player's first day. */
export interface OwnTime {
  /** Days between the player's first day and the start. Default: 0. */
  readonly from?: number;
  readonly days: number;
}

/** Returns the event's start and end for a player, in seconds. */
export function ownTime(player: Player, { from = 0, days }: OwnTime): { start: number; end: number } {
  const arrival = arrivals(player);
  arrival.start ||= player.world.today / 1000;
  const start = arrival.start + from * secondsPerDay;
  return { start, end: start + days * secondsPerDay };
}

/** Returns whether the event is running for the player. */
export function isOwnTime(player: Player, time: OwnTime): boolean {
  const { start, end } = ownTime(player, time);
  const { seconds } = player.world;
  return seconds >= start && seconds < end;
}

/** Returns the number of days since the player's first day, which is day 1. */
export function playerDay(player: Player): number {
  const { start } = ownTime(player, { days: 1 });
  return Math.floor((player.world.seconds - start) / secondsPerDay) + 1;
}
