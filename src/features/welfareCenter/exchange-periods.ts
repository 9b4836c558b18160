import { TimeUtil } from '#app/utils/time-util';

const shops = 4;

/** Returns the index of the open exchange shop. The shops rotate every `period` days. */
export function exchangeIndex(serverDay: number, period: number): number {
  const turn = Math.floor((serverDay - 1) / period) % shops;
  return (turn + shops) % shops;
}

/** Returns the seconds from the start of the day until the next shop opens. */
export function secondsToNextPeriod(serverDay: number, period: number): number {
  return (Math.ceil(serverDay / period) * period + 1 - serverDay) * TimeUtil.S_DayTime;
}
