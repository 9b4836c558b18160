import type { CmdRechargeBuy } from '#app/generated/messages';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { TimeUtil } from '#app/utils/time-util';

/** State of the packs for a week, which are paid for at once. */
interface SeckillWeek {
  isBuy: boolean;
  /** Whether the packs arrive already. They begin on the next day if the player has bought a single pack today. */
  isEnable: boolean;
  /** Start of the first day, in seconds. */
  startTime: number;
}

const length = 7 * TimeUtil.S_DayTime;

/**
 * @param sixTime - start of the packs, in seconds; 0 if there is none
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

/** Number of remaining days, without today. */
export const daysLeft = ({ startTime }: SeckillWeek, now: number): number =>
  Math.floor(Math.max(startTime + length - now, 0) / TimeUtil.S_DayTime);
