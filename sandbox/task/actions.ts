import type { RequestName } from '#framework/proto/messages';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';

type Counts = Record<string, number>;

/** Number of days whose counters are kept. This is longer than any event. */
const maxDays = 60;

const actions = playerState('deeds', () => ({
  total: {} as Counts,
  /** Counters by start of the day. */
  days: {} as Record<number, Counts>,
}));

/**
 * Counts an action of a player for tasks. Requests are counted automatically under their names, and days with a login
 * under `day`.
 *
 * ```ts
 * countAction(player, 'heroes drawn', 10);
 * ```
 */
export function countAction(player: Player, action: string, times = 1): void {
  add(actions(player).total, action, times);
  add(countersOfToday(player), action, times);
}

/**
 * Counts a request several times because it does several things at once. The request itself is counted automatically,
 * so that this adds only the rest.
 */
export function countRequest(player: Player, request: RequestName, times: number): void {
  countAction(player, request, times - 1);
}

/** Counts today as a day with a login. */
export function countDay(player: Player): void {
  if (!countersOfToday(player).day) countAction(player, 'day');
}

/** Today's counters. Players may have some without a login, such as victories of their armies. */
function countersOfToday(player: Player): Counts {
  const { days } = actions(player);
  const today = player.world.today;
  if (!days[today]) {
    days[today] = {};
    for (const day of Object.keys(days).slice(0, -maxDays)) delete days[Number(day)];
  }
  return days[today];
}

/**
 * Number of times that a player has done something.
 *
 * @param since - start of a day, or 0 for all time
 */
export function actionsSince(player: Player, action: string, since: number): number {
  const { total, days } = actions(player);
  if (!since) return total[action] ?? 0;
  const counted = Object.entries(days).filter(([day]) => Number(day) >= since);
  return counted.reduce((sum, [, counts]) => sum + (counts[action] ?? 0), 0);
}

/** Number of times between the starts of two days. */
export function actionsBetween(player: Player, action: string, start: number, end: number): number {
  return start ? actionsSince(player, action, start) - actionsSince(player, action, end) : 0;
}

/** Number of times on the day that starts at `date`. */
export function actionsOn(player: Player, action: string, date: number): number {
  return actions(player).days[date]?.[action] ?? 0;
}

function add(counts: Counts, action: string, times: number): void {
  counts[action] = (counts[action] ?? 0) + times;
}
