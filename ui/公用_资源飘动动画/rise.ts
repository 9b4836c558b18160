import type { TransitionStep } from '#design';

/**
 * Pops up, stands for a moment, rises and goes.
 *
 * @param y - where the child stands
 */
export function rise(child: string, height: number, y = 0): TransitionStep[] {
  return [
    { child, at: 0, to: { alpha: 1, scale: 0.4, y } },
    { child, at: 0, duration: 0.12, ease: 'quadOut', to: { scale: 1.2 } },
    { child, at: 0.12, duration: 0.1, to: { scale: 1 } },
    { child, at: 0.3, duration: 0.5, ease: 'quadIn', to: { y: y - height } },
    { child, at: 0.55, duration: 0.25, to: { alpha: 0 } },
  ];
}
