import { effect, overSide } from '../普攻/effect';

/** The open gate of an empty city behind the own side. */
export default effect(
  ...overSide('own', [
    {
      art: 'strike/ploy-gate',
      x: 14,
      y: -130,
      time: 0.25,
      scale: [0.5, 0.8],
      offset: [0, -40],
      ease: 'backOut',
      next: { time: 1 },
    },
    { art: 'strike/dust-wall', y: -150, at: 0.1, time: 0.7, scale: [0.5, 1.1], ease: 'cubicOut' },
  ]),
);
