import { effect } from '../普攻/effect';

/** Two beats on a war drum. */
export default effect(
  { art: 'strike/round-ring', y: -120, at: 0.1, time: 0.4, scale: [0.4, 1], alpha: 0.9 },
  { art: 'strike/round-ring', y: -120, at: 0.24, time: 0.4, scale: [0.4, 1.2], alpha: 0.9 },
  {
    art: 'strike/round-drum',
    y: -120,
    time: 0.12,
    scale: [0.4, 0.72],
    ease: 'backOut',
    next: { time: 0.62, scale: 0.76 },
  },
  {
    art: 'strike/round-stick',
    x: 30,
    y: -150,
    time: 0.1,
    scale: [0.72, 0.72],
    turn: [-50, 6],
    ease: 'quadIn',
    next: { time: 0.4, turn: -30 },
  },
);
