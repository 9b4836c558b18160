import { effect } from '../普攻/effect';

/** An arrow hits a fighter, others stick in the ground. */
export default effect(
  { art: 'strike/shot', y: -60, time: 0.06, scale: [0.5, 0.95], turn: [52, 52], next: { time: 0.18 } },
  {
    art: 'strike/arrows-stuck',
    x: 6,
    y: 8,
    at: 0.02,
    time: 0.06,
    scale: [0.8, 0.72],
    next: { time: 1.1 },
  },
);
