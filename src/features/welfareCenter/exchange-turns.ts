import { TimeUtil } from '#app/utils/time-util';

const shops = 4;

/** Which of the exchange shops is open, from 0 on. Each has its turn for `period` days of the server. */
export function exchangeIndex(serverDay: number, period: number): number {
  const turn = Math.floor((serverDay - 1) / period) % shops;
  return (turn + shops) % shops;
}

/** In how many seconds from the beginning of the day the next shop follows. */
export function secondsToNextTurn(serverDay: number, period: number): number {
  return (Math.ceil(serverDay / period) * period + 1 - serverDay) * TimeUtil.S_DayTime;
}
