import { effect } from '../普攻/effect';

/** Lotus petals open in front of a fighter. */
export default effect(
  {
    art: 'strike/revive-lotus-front',
    y: 14,
    time: 0.3,
    scale: [0.2, 0.42],
    ease: 'backOut',
    next: { time: 0.9, scale: 0.44 },
  },
  { art: 'petals', y: -60, at: 0.1, time: 0.8, scale: [0.6, 1.2], turn: [0, 30] },
);
