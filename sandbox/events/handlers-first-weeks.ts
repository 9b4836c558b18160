import { eCARD_FUNCTION_TYPE, type FunctionName } from '#app/enum/function-id';
import { playerState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { getRow } from '#sandbox/core/tables';
import type { Displays } from './activities';
import { updateDisplay } from './displays';
import { playerDay } from './player-event-time';

/**
 * New buttons on the bar of activities for each of a player's first days: free gifts first, then offers, and only a few
 * per day. All others follow in the `laterDays`, except those that are unlocked by a level.
 */
const days: readonly (readonly FunctionName[])[] = [
  ['YUEQIANDAO', 'SIGN_IN_ACT', 'SEVEN_DAY_GOAL', 'SUMMON_HUNDRED', 'SUMMON_CRAZY_THOUSAND', 'FIRST_CHARGE'],
  ['ACT_SUPER_GOD', 'HUODONGZHONGXIN'],
  ['RECHARGE_PREFERENCE'],
  ['SUPER_GIFT', 'Privilege'],
  ['WEEK_CARD', 'WeekendFish'],
  ['Enlighten'],
  ['RECHARGE_FUND'],
  ['QIAN_DAO_SONG_QIAN_CHONG'],
  ['serverManeuver'],
  ['WUSHENJIANGLIN'],
  ['dailyRecharge', 'luckStar'],
  ['RED_GIFT', 'Weekend'],
  ['ACT_DayFirstCharge'],
  ['RECHARGE_RANK'],
];

/** Number of days after these over which all other buttons are spread. */
const laterDays = 14;

/** Levels that unlock these buttons on the first day. */
const levels: { readonly [Name in FunctionName]?: number } = {
  SEVEN_DAY_GOAL: 3,
  YUEQIANDAO: 5,
  SUMMON_HUNDRED: 7,
  SUMMON_CRAZY_THOUSAND: 9,
  FIRST_CHARGE: 11,
};

export function hidesButton(player: Player, button: FunctionName): boolean {
  const id = eCARD_FUNCTION_TYPE[button];
  if (!isFunctionOpen(player, id)) return true;
  const day = playerDay(player);
  if (day > days.length + laterDays) return false;
  const first = days.findIndex(buttons => buttons.includes(button)) + 1;
  if (first) return day < first || (day === 1 && player.role.level < (levels[button] ?? 0));
  return !getRow('functionOpenRef', id).openNeed.length && day <= days.length + laterDayOf(id);
}

/** Ids of neighbouring features usually differ by about 100, which spreads them evenly. */
const laterDayOf = (id: number): number => Math.floor(id / 100) % laterDays;

/** The player's day and level at the last check. */
const seen = playerState('days.length', () => ({ day: 0, level: 0 }));

/** Updates the buttons of all functions after a new day or level, which may unlock some. */
export function afterRequest(player: Player): void {
  const state = seen(player);
  const { level } = player.role;
  const day = playerDay(player);
  if (state.day === day && state.level === level) return;
  Object.assign(state, { day, level });
  for (const name of Object.keys(player.world.rules.displays)) updateDisplay(player, name as keyof Displays);
}
