import type { CmdRechargeBuy } from '#app/generated/messages';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { TimeUtil } from '#app/utils/time-util';

/** The packs of a week that are paid for at once. */
interface SeckillWeek {
  isBuy: boolean;
  /** They come now. A player who has already bought a pack today has the first ones tomorrow. */
  isEnable: boolean;
  /** The beginning of its first day, in seconds. */
  startTime: number;
}

const length = 7 * TimeUtil.S_DayTime;

/**
 * @param sixTime - when the first ones come, in seconds; 0 for never
 * @param now - in seconds
 */
export function isBuyWeek(
  week: RechargeRow | undefined,
  { buyInfo }: { buyInfo: readonly Pick<CmdRechargeBuy, 'refId' | 'count'>[] },
  sixTime: number,
  now: number,
): SeckillWeek {
  const bought = week && buyInfo.find(({ refId }) => refId === week.refId);
  const isPaidBefore = sixTime > 0 && sixTime - TimeUtil.S_DayTime <= now && now <= sixTime + length;
  const isBuy = !!week && (bought ? bought.count > 0 : isPaidBefore);
  return {
    isBuy,
    isEnable: isBuy && sixTime > 0 && now >= sixTime,
    startTime: sixTime && TimeUtil.getNowDayZero(sixTime, true) / 1000,
  };
}

/** How many more days are to come after today. */
export const daysLeft = ({ startTime }: SeckillWeek, now: number): number =>
  Math.floor(Math.max(startTime + length - now, 0) / TimeUtil.S_DayTime);
