import { FirstChargeDay } from './first-charge-day';

/** How the days of a step stand; nothing before the server has said it. */
export type StepDays = readonly { readonly status: number }[] | undefined;

export interface Choice {
  step: number;
  /** Counted from 0. */
  day: number;
}

/**
 * What most needs the player's attention: a day that he can take, of whatever step; else one that is still to come.
 *
 * @param only - the step to look at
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
