import { TimeUtil } from '#app/utils/time-util';
import { hour } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { warAt } from './calendar';

/** The last two days on which a player was here, by their beginnings. */
const visits = playerState('last visits', () => ({ last: 0, before: 0 }));

export function recordVisit(player: Player): void {
  const today = player.world.today;
  const days = visits(player);
  if (days.last !== today) Object.assign(days, { last: today, before: days.last });
}

/** Only those may attack in a war who were here on the day before it. */
export function wasHereBeforeWar(player: Player): boolean {
  const { last, before } = visits(player);
  const warDay = TimeUtil.getNowDayZero(warAt(player.world.now).match);
  return [last, before].includes(TimeUtil.getNowDayZero(warDay - hour));
}
