import { effect } from '../普攻/effect';

/** Hit of a skill with several targets. */
export default effect(
  {
    art: 'strike/burst',
    y: -62,
    time: 0.05,
    scale: [0.3, 0.58],
    turn: [-20, 0],
    ease: 'cubicOut',
    next: { time: 0.18, scale: 0.8, turn: 16 },
  },
  {
    art: 'strike/stones',
    y: -14,
    at: 0.04,
    time: 0.2,
    scale: [0.3, 0.66],
    ease: 'cubicOut',
    next: { time: 0.26, scale: 0.8, offset: [0, 40] },
  },
  { art: 'dust', x: -24, y: 6, at: 0.05, time: 0.5, scale: [0.5, 1.3], offset: [-22, 0] },
);
