import { FirstChargeDay } from './first-charge-day';

/** States of a step's days. `undefined` until the server has sent them. */
export type StepDays = readonly { readonly status: number }[] | undefined;

export interface Choice {
  step: number;
  /** Counted from 0. */
  day: number;
}

/**
 * Returns the day to select: the first claimable one of any step, or else the first one that is still closed.
 *
 * @param only - considers only this step
 */
export function firstDay(steps: readonly StepDays[], only?: number): Choice {
  for (const wanted of [FirstChargeDay.Open, FirstChargeDay.Closed]) {
    for (const [step, days] of steps.entries()) {
      const day = days?.findIndex(({ status }) => status === wanted) ?? -1;
      if (day >= 0 && step === (only ?? step)) return { step, day };
    }
  }
  return { step: only ?? 0, day: 0 };
}
