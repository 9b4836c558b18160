import { TimeUtil } from '#app/utils/time-util';

/**
 * What happens when the player agrees to a price that rises during the day. After midnight, when there are free tries
 * again or the first price holds, his key does what it did anew.
 *
 * ```ts
 * askToPay({ price, question, pay: atTodaysPrice(() => ModelSky.cmdLadderBuyTimesReqMsg(), () => this.askToBuy()) });
 * ```
 */
export function atTodaysPrice(pay: () => unknown, askAnew: () => unknown): () => unknown {
  const askedAt = TimeUtil.now();
  return () => (TimeUtil.isSameDay(askedAt, TimeUtil.now()) ? pay() : askAnew());
}
