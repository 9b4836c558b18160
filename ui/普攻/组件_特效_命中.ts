import { effect } from './effect';

/** Hit effect with sparks and dust. */
export default effect(
  { art: 'strike/light', time: 0.32, scale: [0.3, 0.75], alpha: 0.75, additive: true },
  {
    art: 'dust',
    x: 14,
    y: 4,
    at: 0.04,
    time: 0.6,
    scale: [0.4, 1.35],
    offset: [40, -6],
    ease: 'cubicOut',
  },
  {
    art: 'strike/sparks',
    x: -8,
    y: -62,
    time: 0.05,
    scale: [0.3, 0.72],
    ease: 'cubicOut',
    next: { time: 0.34, scale: 1, offset: [34, 12] },
  },
  {
    art: 'hit',
    y: -62,
    time: 0.05,
    scale: [0.5, 1.35],
    turn: [-20, 0],
    ease: 'cubicOut',
    next: { time: 0.24, scale: 1.6, turn: 14 },
  },
);
