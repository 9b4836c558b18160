import { secondsPerDay } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';

const firstDays = playerState('firstDay', () => ({ start: 0 }));

/**
 * Sets the player's first day.
 *
 * @param today start of the day, in milliseconds
 */
export function setFirstDay(player: Player, today: number): void {
  firstDays(player).start = today / 1000;
}

/** Time of an event that is counted from each player's first day. */
export interface PlayerEventTime {
  /** Days between the player's first day and the start. Default: 0. */
  readonly from?: number;
  readonly days: number;
}

/** Returns the event's start and end for a player, in seconds. */
export function playerEventTime(
  player: Player,
  { from = 0, days }: PlayerEventTime,
): { start: number; end: number } {
  const firstDay = firstDays(player);
  firstDay.start ||= player.world.today / 1000;
  const start = firstDay.start + from * secondsPerDay;
  return { start, end: start + days * secondsPerDay };
}

/** Returns whether the event is running for the player. */
export function isPlayerEventOn(player: Player, time: PlayerEventTime): boolean {
  const { start, end } = playerEventTime(player, time);
  const { seconds } = player.world;
  return seconds >= start && seconds < end;
}

/** Returns the number of days since the player's first day, which is day 1. */
export function playerDay(player: Player): number {
  const { start } = playerEventTime(player, { days: 1 });
  return Math.floor((player.world.seconds - start) / secondsPerDay) + 1;
}
