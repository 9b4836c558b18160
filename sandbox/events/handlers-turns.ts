import type { FunctionName } from '#app/enum/function-id';
import { TimeUtil } from '#app/utils/time-util';
import type { Player } from '#sandbox/core/player';
import { ownTime } from './own-time';
import { timeOf, turnOf } from './runs';

/**
 * Offers that a new player meets whenever he comes. Whoever knows them finds them only in their turn of the month. Each goes
 * on for so many days at a time, and a time that has begun in his first days he has to the end.
 */
const rounds: { readonly [Name in FunctionName]?: { days: number; firstDays: number } } = {
  WEEK_CARD: { days: 14, firstDays: 10 },
  WUSHENJIANGLIN: { days: 7, firstDays: 10 },
  dailyRecharge: { days: 1, firstDays: 14 },
  ACT_DayFirstCharge: { days: 1, firstDays: 14 },
};

/**
 * The days on which contests that last for most of a week call for players, 0 for Sunday. All have a way of their own in
 * the city that is always open.
 */
const callingDays: { readonly [Name in FunctionName]?: readonly number[] } = {
  gongchengluedi: [1],
  qiqinqizong: [2],
  Guildwar: [3, 6],
  BossServer: [4],
  threeVThree: [5],
  TIAN_TI_PAI_WEI: [0],
};

export function holdsBack(player: Player, button: FunctionName): boolean {
  const { world } = player;
  const round = rounds[button];
  if (round) {
    const { start } = timeOf(world, round)!;
    return start >= ownTime(player, { days: round.firstDays }).end && !turnOf(world, button);
  }
  const days = callingDays[button];
  return !!days && !days.includes(TimeUtil.time2Date(world.now).weekday);
}
