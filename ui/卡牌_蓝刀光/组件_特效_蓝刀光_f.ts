import { effect } from '../普攻/effect';

/** The light that a blade leaves in passing, and what it breaks. */
export default effect(
  {
    art: 'strike/cut-critical',
    x: 60,
    y: -10,
    time: 0.05,
    scale: [0.28, 0.52],
    turn: [-25, 0],
    ease: 'cubicOut',
    onwards: { time: 0.28, scale: 0.62, turn: 8 },
  },
  {
    art: 'strike/stones',
    x: 60,
    y: 36,
    at: 0.03,
    time: 0.2,
    scale: [0.2, 0.5],
    ease: 'cubicOut',
    onwards: { time: 0.26, way: [-30, 30] },
  },
);
