import type { TransitionData } from '#platform/ui/design-data';

interface Flicker {
  /** How clear the child is at first, and then. */
  from?: number;
  to: number;
  /** Until it has changed. */
  seconds: number;
}

/** Lets a child grow fainter and clearer for ever: fire, light, the sign that more words follow. */
export const flicker = (child: string, { from = 1, to, seconds }: Flicker): TransitionData => ({
  auto: -1,
  steps: [
    { child, at: 0, duration: seconds, ease: 'sineInOut', from: { alpha: from }, to: { alpha: to } },
    { child, at: seconds, duration: seconds, ease: 'sineInOut', to: { alpha: from } },
  ],
});
