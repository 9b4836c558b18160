import type { RequestName } from '#framework/proto/messages';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';

type Counts = Record<string, number>;

/** So many days can be told apart: longer than any event. */
const maxDays = 60;

const actions = playerState('deeds', () => ({
  total: {} as Counts,
  /** By the beginning of the day. */
  days: {} as Record<number, Counts>,
}));

/**
 * Counts what a player does, for the tasks that ask for it. Requests are counted by themselves, under their names; the
 * days on which the player was there under `day`.
 *
 * ```ts
 * countAction(player, 'heroes drawn', 10);
 * ```
 */
export function countAction(player: Player, action: string, times = 1): void {
  add(actions(player).total, action, times);
  add(countDay(player), action, times);
}

/**
 * For a request that does many things at once, of which tasks want so many: it counts as often. Call it before the request
 * is answered, which counts once by itself.
 */
export function countRequest(player: Player, request: RequestName, times: number): void {
  countAction(player, request, times - 1);
}

/** Counts today among the days on which the player was there, and gives what he has done until now. */
export function countDay(player: Player): Counts {
  const { total, days } = actions(player);
  const today = player.world.today;
  if (!days[today]) {
    days[today] = { day: 1 };
    add(total, 'day', 1);
    for (const day of Object.keys(days).slice(0, -maxDays)) delete days[Number(day)];
  }
  return days[today];
}

/**
 * How often a player has done something.
 *
 * @param since - the beginning of a day; 0 counts everything that he ever did
 */
export function actionsSince(player: Player, action: string, since: number): number {
  const { total, days } = actions(player);
  if (!since) return total[action] ?? 0;
  const counted = Object.entries(days).filter(([day]) => Number(day) >= since);
  return counted.reduce((sum, [, counts]) => sum + (counts[action] ?? 0), 0);
}

/** The same for what he did from the beginning of one day to that of another. */
export function actionsBetween(player: Player, action: string, start: number, end: number): number {
  return start ? actionsSince(player, action, start) - actionsSince(player, action, end) : 0;
}

/** The same for one day, given by its beginning. */
export function actionsOn(player: Player, action: string, date: number): number {
  return actions(player).days[date]?.[action] ?? 0;
}

function add(counts: Counts, action: string, times: number): void {
  counts[action] = (counts[action] ?? 0) + times;
}
