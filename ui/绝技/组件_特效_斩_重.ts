import { effect } from '../普攻/effect';

/** The sweep of a blade, and it is critical. */
export default effect(
  {
    art: 'strike/cut-critical',
    x: -10,
    y: -62,
    time: 0.05,
    scale: [0.28, 0.56],
    turn: [-25, 0],
    ease: 'cubicOut',
    onwards: { time: 0.28, scale: 0.67, turn: 8 },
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
