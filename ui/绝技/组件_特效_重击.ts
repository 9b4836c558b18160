import { effect } from '../普攻/effect';

/** A heavy hit: a star of light, then stones and dust. */
export default effect(
  { art: 'strike/light', y: -20, time: 0.3, scale: [0.8, 1.5], alpha: 0.9, additive: true },
  {
    art: 'strike/burst',
    y: -62,
    time: 0.05,
    scale: [0.35, 0.85],
    turn: [-20, 0],
    ease: 'cubicOut',
    next: { time: 0.2, scale: 1.15, turn: 16 },
  },
  { art: 'strike/focus', y: -62, time: 0.12, scale: [1.05, 0.8], alpha: 0.85, ease: 'linear' },
  {
    art: 'strike/stones',
    y: -14,
    at: 0.04,
    time: 0.2,
    scale: [0.35, 1],
    ease: 'cubicOut',
    next: { time: 0.3, scale: 1.25, offset: [0, 46] },
  },
  { art: 'strike/dust-wall', y: 4, at: 0.05, time: 0.7, scale: [0.3, 0.72], ease: 'cubicOut', alpha: 0.9 },
);
