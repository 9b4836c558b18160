import { secondsPerDay } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';

const arrivals = playerState('firstDay', () => ({ start: 0 }));

/** Sets the day on which the player first came, by its beginning in milliseconds. */
export function setFirstDay(player: Player, today: number): void {
  arrivals(player).start = today / 1000;
}

/** The time of an event that comes to each player in his own first weeks, in days. */
export interface OwnTime {
  /** After so many days since he first came. */
  readonly from?: number;
  readonly days: number;
}

/** When an event that counts from a player's first day begins and ends for him, in seconds. */
export function ownTime(player: Player, { from = 0, days }: OwnTime): { start: number; end: number } {
  const arrival = arrivals(player);
  arrival.start ||= player.world.today / 1000;
  const start = arrival.start + from * secondsPerDay;
  return { start, end: start + days * secondsPerDay };
}

/** Whether it goes on now. */
export function isOwnTime(player: Player, time: OwnTime): boolean {
  const { start, end } = ownTime(player, time);
  const { seconds } = player.world;
  return seconds >= start && seconds < end;
}

/** Which day it is for a player, 1 for the one on which he first came. */
export function dayHere(player: Player): number {
  const { start } = ownTime(player, { days: 1 });
  return Math.floor((player.world.seconds - start) / secondsPerDay) + 1;
}
