import type { TransitionData } from '#platform/ui/design-data';

interface Flicker {
  /** Alpha at the start (default: 1) and at the end of a swing. */
  from?: number;
  to: number;
  /** Duration of half a cycle. */
  seconds: number;
}

/** Lets a child fade out and in forever. */
export const flicker = (child: string, { from = 1, to, seconds }: Flicker): TransitionData => ({
  auto: -1,
  steps: [
    { child, at: 0, duration: seconds, ease: 'sineInOut', from: { alpha: from }, to: { alpha: to } },
    { child, at: seconds, duration: seconds, ease: 'sineInOut', to: { alpha: from } },
  ],
});
