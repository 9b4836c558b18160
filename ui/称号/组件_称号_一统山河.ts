/*
 * Draws the title with a pulsing halo and a passing spark in one transition of 3 seconds. The
 * spark's last step, from 1.6 to 3, only keeps it hidden.
 */
import { component, picture, shape } from '#design';
import { inset } from '../公用0组件/cell';

/**
 * Goes there and back in 0.9 seconds each, so `pulse('halo', 0.35, 1)` ends at the alpha it began
 * with and can repeat without a jump.
 */
const pulse = (child: string, from: number, to: number) => [
  { child, at: 0, duration: 0.9, from: { alpha: from }, to: { alpha: to } },
  { child, at: 0.9, duration: 0.9, to: { alpha: from } },
];

/** The highest title: it glows, and a spark runs over its letters. */
export default component(
  {
    width: 270,
    height: 76,
    transitions: {
      glow: {
        auto: -1,
        steps: [
          ...pulse('halo', 0.35, 1),
          { child: 'spark', at: 0, duration: 1.2, from: { x: 20, alpha: 1 }, to: { x: 230, alpha: 1 } },
          { child: 'spark', at: 1.2, duration: 0.4, to: { alpha: 0 } },
          { child: 'spark', at: 1.6, duration: 1.4, to: { alpha: 0 } },
        ],
      },
    },
  },
  [
    shape('halo', { name: 'halo', ...inset(-12) }),
    picture('title', '称号_文字_一统山河', { ...inset(0), fit: 'contain' }),
    picture('spark', 'fx/spark', { left: 20, top: 8, width: 36, height: 36, additive: true }),
  ],
);
