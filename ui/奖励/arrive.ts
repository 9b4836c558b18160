import type { TransitionStep } from '#design';

/**
 * Steps for goods that fly in from above and then show their name. The component needs the children `com_goods`, with
 * its pivot in the centre, and `trail`.
 *
 * @param rest - final position and scale
 */
export function arrive(rest = { y: 0, scale: 1 }): TransitionStep[] {
  const { y, scale } = rest;
  return [
    {
      child: 'com_goods',
      at: 0,
      duration: 0.28,
      ease: 'backOut',
      from: { y: y - 150 * scale, scale: 0.5 * scale, rotation: -16, alpha: 0.4 },
      to: { y, scale, rotation: 0, alpha: 1 },
    },
    { child: 'trail', at: 0, duration: 0.42, from: { y: -130, alpha: 1 }, to: { y: -50, alpha: 0 } },
    { child: 'com_goods.text_name', at: 0, to: { alpha: 0 } },
    { child: 'com_goods.text_name', at: 0.2, duration: 0.15, to: { alpha: 1 } },
  ];
}

/** Streak of light behind flying goods. */
export const trail = {
  name: 'trail',
  width: 90,
  height: 120,
  centre: 'x',
  top: -50,
  alpha: 0,
  scale: [1, -1],
  pivot: [0.5, 0.5],
} as const;
