import { TimeUtil } from '#app/utils/time-util';
import type { FunctionName } from '../activities';
import { ownTime } from '../events/own-time';
import { timeOf, turnOf } from '../events/runs';
import type { Player } from '../player';
import { firstWeeks } from './first-weeks';

/**
 * Offers that a new player meets whenever he comes. Whoever knows them finds them only in their turn of the month. For so
 * many days at a time one goes on as it has begun.
 */
const rounds: { readonly [Name in FunctionName]?: number } = {
  WEEK_CARD: 14,
  WUSHENJIANGLIN: 7,
  dailyRecharge: 1,
  ACT_DayFirstCharge: 1,
};

/**
 * The days on which contests that last for most of a week call for players, 1 for Monday. All have a way of their own in
 * the city that is always open.
 */
const callingDays: { readonly [Name in FunctionName]?: readonly number[] } = {
  gongchengluedi: [1],
  qiqinqizong: [2],
  Guildwar: [3, 6],
  BossServer: [4],
};

export function holdsBack(player: Player, button: FunctionName): boolean {
  const { world } = player;
  const length = rounds[button];
  if (length) {
    const { start } = timeOf(world, { days: length })!;
    return start >= ownTime(player, { days: firstWeeks }).end && !turnOf(world, button);
  }
  const days = callingDays[button];
  return !!days && !days.includes(TimeUtil.time2Date(world.now).weekday);
}
