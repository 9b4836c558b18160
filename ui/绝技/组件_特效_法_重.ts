import { effect } from '../普攻/effect';

/** A spell meets somebody, and it is critical. */
export default effect(
  {
    art: 'strike/spell-critical',
    x: 0,
    y: -62,
    time: 0.05,
    scale: [0.31, 0.62],
    turn: [-20, 0],
    ease: 'cubicOut',
    onwards: { time: 0.28, scale: 0.74, turn: 0 },
  },
  {
    art: 'strike/stones',
    y: -14,
    at: 0.03,
    time: 0.2,
    scale: [0.3, 0.7],
    ease: 'cubicOut',
    onwards: { time: 0.26, way: [0, 40] },
  },
);
