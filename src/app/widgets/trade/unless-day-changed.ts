import { TimeUtil } from '#app/utils/time-util';

/**
 * Wraps the callback of a confirmation for prices that rise during the day and are reset at midnight. If the player
 * confirms after midnight, `askAnew` is called instead of `pay`, so that he sees the new price.
 *
 * ```ts
 * askToPay({ price, question, pay: unlessDayChanged(() => ModelSky.cmdLadderBuyTimesReqMsg(), () => this.askToBuy()) });
 * ```
 */
export function unlessDayChanged(pay: () => unknown, askAnew: () => unknown): () => unknown {
  const askedAt = TimeUtil.now();
  return () => (TimeUtil.isSameDay(askedAt, TimeUtil.now()) ? pay() : askAnew());
}
