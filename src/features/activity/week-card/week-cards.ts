import type { CmdRechargeBuy, CmdRechargeExtraActivityDayItem } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { TimeUtil } from '#app/utils/time-util';

/** A card that is bought once and then pays out day by day: a row of `weekcardRechargeRef`. */
export interface WeekCardRow extends RechargeRow {
  /** The `ActivityWeekCardPage` that it stands on. */
  number: number;
  /** By the days, 1 for the one on which it was bought. */
  perDayReward: Readonly<Record<number, readonly Goods[]>>;
}

/** A card as it stands for the player. */
export interface WeekCard {
  row: WeekCardRow;
  isBought: boolean;
  /** How many days have paid out, and how many of them he has taken. */
  due: number;
  taken: number;
}

/** How long cards are not sold any more before the end, so that each pays out on all of its days. */
const closingTime = 6 * TimeUtil.S_DayTime;

/** Until when cards are sold, in seconds. The last day belongs to an activity, whether its end names it or the next one. */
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
