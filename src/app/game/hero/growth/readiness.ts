/** How much of something can be done now, or 0 with the reason. */
export interface Readiness {
  num: number;
  /** Empty where there is nothing to say. */
  tip: string;
}

export function ready(num = 1): Readiness {
  return { num, tip: '' };
}

export function notReady(tip = ''): Readiness {
  return { num: 0, tip };
}
