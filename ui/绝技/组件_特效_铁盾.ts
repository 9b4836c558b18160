import { effect } from '../普攻/effect';

/** A tower shield drops in front of a fighter. */
export default effect(
  {
    art: 'strike/shield-tower',
    x: 56,
    y: -70,
    time: 0.1,
    scale: [0.42, 0.34],
    offset: [0, 82],
    ease: 'quadIn',
    next: { time: 0.75 },
  },
  { art: 'dust', x: 56, y: 14, at: 0.1, time: 0.4, scale: [0.5, 1.1] },
);
