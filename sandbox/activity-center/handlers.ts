/*
 * Picks which round of daily, weekly and monthly packs is on sale. Each kind supplies a function
 * that maps the current time to the start of its period, and `rotating` turns that start into a
 * round number and the times for the offer. Rounds depend on the clock and the tables alone, so
 * nothing is stored per player.
 */
import { RechargeType } from '#app/enum/recharge';
import { CmdRedPointType } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import { nextRefresh } from '#features/activity/next-refresh';
import { day, week } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { getRow, rows } from '#sandbox/core/tables';
import { type OfferKinds, type OfferRules, offersOfKind } from '#sandbox/economy/offers';
import type { Displays } from '#sandbox/events/activities';
import { setBadge } from '#sandbox/red-dot/badges';

export const displays: Displays = { HUODONGZHONGXIN: () => ({}) };

/**
 * Rotates the rounds of a kind of packs, one per period.
 *
 * @param length approximate length of a period, in milliseconds
 */
const rotating = (kind: RechargeType, length: number, startOf: (now: number) => number): OfferRules => ({
  round({ world }) {
    const { refId, refreshParam = {} } = getRow('rechargeRef', kind, 'key');
    const packs = rows(`rechargeTypeRef_${refId}` as 'rechargeTypeRef_601').rows;
    // A pack without a round counts as round 1, so a table without rounds repeats the same packs
    // in every period.
    const rounds = Math.max(...packs.map(({ round = 1 }) => round));
    const start = startOf(world.now);
    // Rounding absorbs that starts aren't exact multiples of the length. A month that starts
    // 20,819 days after the epoch gives 20,819 / 30.44 = 683.9, so 684, and the next one gives
    // 685. With four rounds, these are rounds 1 and 2.
    return {
      round: 1 + (Math.round(start / length) % rounds),
      start: start / 1000,
      end: nextRefresh(refreshParam, world.seconds) ?? 0,
    };
  },
});

function startOfMonth(now: number): number {
  const { year, month } = TimeUtil.time2Date(now);
  return TimeUtil.getNowDayZero(Date.UTC(year, month - 1));
}

export const offers: OfferKinds = {
  [RechargeType.Daily]: rotating(RechargeType.Daily, day, TimeUtil.getNowDayZero),
  [RechargeType.Weekly]: rotating(RechargeType.Weekly, week, now => TimeUtil.getWeekDay(now, 1)),
  [RechargeType.Monthly]: rotating(RechargeType.Monthly, 30.44 * day, startOfMonth),
};

export function afterRequest(player: Player): void {
  const free = (kind: RechargeType) => offersOfKind(player, kind).countFree();
  setBadge(player, CmdRedPointType.ac_recharge_weekly, free(RechargeType.Weekly));
  setBadge(player, CmdRedPointType.ac_recharge_monthly, free(RechargeType.Monthly));
}
