import { effect } from '../普攻/effect';

/** Poison bubbles up around a fighter. */
export default effect(
  { art: 'strike/shot', y: -60, time: 0.05, scale: [0.5, 0.9], next: { time: 0.16 } },
  {
    art: 'strike/venom-pool',
    y: 8,
    time: 0.16,
    scale: [0.3, 0.8],
    ease: 'backOut',
    next: { time: 0.7, offset: [0, -8] },
  },
);
