import type { TransitionStep } from '#design';

/** From one side to the other, less and less. */
const swings = [7, -6, 4, -3, 1, 0];
const swingTime = 0.04;

/**
 * Lets a component, or a child of it, shake under a heavy blow.
 *
 * @param rest - where its upper left corner lies, across and down
 */
export function shake(child?: string, rest = 0): { t0: { steps: TransitionStep[] } } {
  const steps = swings.map((y, index): TransitionStep => {
    const to = { x: rest - y / 2, y: rest + y };
    return { child, at: index * swingTime, duration: swingTime, ease: 'linear', to };
  });
  return { t0: { steps } };
}
