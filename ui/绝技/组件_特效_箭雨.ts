import { effect } from '../普攻/effect';

/** Arrows rain on one side of the battlefield. */
export default effect(
  {
    art: 'strike/arrows-flight',
    x: -190,
    y: -330,
    time: 0.25,
    scale: [0.9, 0.9],
    offset: [160, 256],
    ease: 'linear',
    next: { time: 0.06, offset: [30, 48] },
  },
  {
    art: 'strike/arrows-flight',
    x: -80,
    y: -300,
    at: 0.08,
    time: 0.22,
    scale: [0.8, 0.8],
    offset: [180, 288],
    ease: 'linear',
    next: { time: 0.06, offset: [30, 48] },
  },
  {
    art: 'strike/arrows-flight',
    x: -170,
    y: -130,
    at: 0.12,
    time: 0.22,
    scale: [0.9, 0.9],
    offset: [170, 272],
    ease: 'linear',
    next: { time: 0.06, offset: [30, 48] },
  },
);
