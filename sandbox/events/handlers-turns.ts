import type { FunctionName } from '#app/enum/function-id';
import { TimeUtil } from '#app/utils/time-util';
import type { Player } from '#sandbox/core/player';
import { playerEventTime } from './player-event-time';
import { offerTimeOf, timeOf } from './runs';

/**
 * Offers that new players always get, in runs of `days` days. After a player's `firstDays`, they only appear at their
 * time in the calendar. Runs that have already started continue to their end.
 */
const rounds: { readonly [Name in FunctionName]?: { days: number; firstDays: number } } = {
  WEEK_CARD: { days: 14, firstDays: 10 },
  WUSHENJIANGLIN: { days: 7, firstDays: 10 },
  dailyRecharge: { days: 1, firstDays: 14 },
  ACT_DayFirstCharge: { days: 1, firstDays: 14 },
};

/** Weekdays on which week-long contests have a button, 0 for Sunday. They can always be reached from the city. */
const buttonDays: { readonly [Name in FunctionName]?: readonly number[] } = {
  gongchengluedi: [1],
  qiqinqizong: [2],
  Guildwar: [3, 6],
  BossServer: [4],
  threeVThree: [5],
  TIAN_TI_PAI_WEI: [0],
};

export function hidesButton(player: Player, button: FunctionName): boolean {
  const { world } = player;
  const round = rounds[button];
  if (round) {
    const { start } = timeOf(world, round)!;
    return start >= playerEventTime(player, { days: round.firstDays }).end && !offerTimeOf(world, button);
  }
  const days = buttonDays[button];
  return !!days && !days.includes(TimeUtil.time2Date(world.now).weekday);
}
