import { TimeUtil } from '#app/utils/time-util';
import { hour } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { warAt } from './calendar';

/** Start of the last two days on which the player was online. */
const visits = playerState('last visits', () => ({ last: 0, before: 0 }));

export function recordVisit(player: Player): void {
  const today = player.world.today;
  const days = visits(player);
  if (days.last !== today) Object.assign(days, { last: today, before: days.last });
}

/** Returns whether the player was online the day before the war, which is required to attack. */
export function wasOnlineBeforeWar(player: Player): boolean {
  const { last, before } = visits(player);
  const warDay = TimeUtil.getNowDayZero(warAt(player.world.now).match);
  return [last, before].includes(TimeUtil.getNowDayZero(warDay - hour));
}
