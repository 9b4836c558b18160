import type { TransitionStep } from '#design';

/**
 * Goods that fly in from below on a gold trail and are named when they have arrived. The row has the children
 * `com_goods`, which turns about its middle, and `trail`.
 *
 * @param rest - how far down they come to rest, and how large
 */
export function arrive(rest = { y: 0, scale: 1 }): { t0: { steps: TransitionStep[] } } {
  const { y, scale } = rest;
  const steps: TransitionStep[] = [
    {
      child: 'com_goods',
      at: 0,
      duration: 0.25,
      ease: 'cubicOut',
      from: { y: y + 110, scale: 1.25 * scale, rotation: 12, alpha: 0.4 },
      to: { y, scale, rotation: 0, alpha: 1 },
    },
    { child: 'trail', at: 0, duration: 0.4, from: { y: 150, alpha: 1 }, to: { y: 60, alpha: 0 } },
    { child: 'com_goods.text_name', at: 0, to: { alpha: 0 } },
    { child: 'com_goods.text_name', at: 0.2, duration: 0.15, to: { alpha: 1 } },
  ];
  return { t0: { steps } };
}
