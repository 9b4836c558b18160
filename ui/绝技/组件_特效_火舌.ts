import { effect } from '../普攻/effect';

/** Flames around a fighter. */
export default effect(
  {
    art: 'strike/fire-tongue',
    x: -26,
    y: 4,
    time: 0.12,
    scale: [0.2, 0.44],
    ease: 'backOut',
    next: { time: 0.4, scale: 0.36 },
  },
  {
    art: 'strike/fire-tongue',
    x: 28,
    y: 6,
    at: 0.04,
    time: 0.12,
    scale: [0.2, 0.52],
    ease: 'backOut',
    next: { time: 0.42, scale: 0.42 },
  },
);
