import type { TransitionStep } from '#design';

/**
 * Steps for a child that pops up, stays for a moment, then rises and fades out.
 *
 * @param y - the child's position
 */
export function rise(child: string, height: number, y = 0): TransitionStep[] {
  return [
    { child, at: 0, to: { alpha: 1, scale: 0.5, y } },
    { child, at: 0, duration: 0.07, ease: 'quadOut', to: { scale: 1.5 } },
    { child, at: 0.07, duration: 0.09, ease: 'quadInOut', to: { scale: 0.94 } },
    { child, at: 0.16, duration: 0.06, to: { scale: 1 } },
    { child, at: 0.62, duration: 0.26, ease: 'quadIn', to: { y: y - height / 2 } },
    { child, at: 0.66, duration: 0.22, to: { alpha: 0 } },
  ];
}
