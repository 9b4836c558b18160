import { effect } from '../普攻/effect';

/** Hit by a blade: the streak of light and the impact. */
export default effect(
  {
    art: 'strike/cut',
    x: 52,
    y: -14,
    time: 0.06,
    scale: [0.42, 0.68],
    turn: [-60, 4],
    ease: 'cubicOut',
    next: { time: 0.22, scale: 0.76, turn: 14 },
  },
  { art: 'hit', x: 74, y: -10, at: 0.02, time: 0.22, scale: [0.5, 1.1], turn: [-14, 10] },
  {
    art: 'strike/stones',
    x: 60,
    y: 36,
    at: 0.03,
    time: 0.2,
    scale: [0.2, 0.42],
    ease: 'cubicOut',
    next: { time: 0.26, offset: [-30, 30] },
  },
);
