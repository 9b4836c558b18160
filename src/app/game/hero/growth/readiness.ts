/** Number of possible actions, or 0 with the reason. */
export interface Readiness {
  num: number;
  /** Reason as a tip. May be empty. */
  tip: string;
}

export function ready(num = 1): Readiness {
  return { num, tip: '' };
}

export function notReady(tip = ''): Readiness {
  return { num: 0, tip };
}
