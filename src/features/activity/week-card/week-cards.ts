import type { CmdRechargeBuy, CmdRechargeExtraActivityDayItem } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { TimeUtil } from '#app/utils/time-util';

/** Card that is bought once and then gives goods daily: a row of `weekcardRechargeRef`. */
export interface WeekCardRow extends RechargeRow {
  /** The `ActivityWeekCardPage` that lists the card. */
  number: number;
  /** Goods by day. Day 1 is the day of purchase. */
  perDayReward: Readonly<Record<number, readonly Goods[]>>;
}

/** State of a card for the player. */
export interface WeekCard {
  row: WeekCardRow;
  isBought: boolean;
  /** Number of days that are due, and of those already claimed. */
  due: number;
  taken: number;
}

/** Seconds before the event's end when the sale stops. Every card can then give goods on all its days. */
const closingTime = 6 * TimeUtil.S_DayTime;

/**
 * Returns when the sale stops, in seconds. `activityEnd` can be the last second of the last day, or the midnight after
 * it.
 */
export function buyEndOf(activityEnd: number): number {
  const lastDay = TimeUtil.getNowDayZero(activityEnd - 1, true) / 1000;
  return lastDay + TimeUtil.S_DayTime - closingTime;
}

/** @param now - in seconds */
export function weekCardOf(
  row: WeekCardRow,
  buyInfo: readonly Pick<CmdRechargeBuy, 'refId' | 'count' | 'time'>[],
  daysTaken: readonly CmdRechargeExtraActivityDayItem[],
  now: number,
): WeekCard {
  const purchase = buyInfo.find(({ refId, count }) => refId === row.refId && count > 0);
  const taken = daysTaken.find(({ refId }) => refId === row.refId)?.day ?? 0;
  const start = purchase && TimeUtil.getNowDayZero(purchase.time, true) / 1000;
  const days = start === undefined ? 0 : Math.floor((now - start) / TimeUtil.S_DayTime) + 1;
  return { row, isBought: !!purchase, due: Math.min(days, lengthOf(row)), taken };
}

export const canTake = ({ due, taken }: WeekCard): boolean => due > taken;

const lengthOf = ({ perDayReward }: WeekCardRow): number => Object.keys(perDayReward).length;
