import { effect } from '../普攻/effect';

/** Three horses of wind ride through the enemies. */
export default effect(
  {
    art: 'strike/charge-horse',
    x: -150,
    y: -34,
    at: 0.03,
    time: 0.12,
    scale: [0.4, 0.5],
    offset: [150, 0],
    alpha: 0.75,
    ease: 'quadIn',
    next: { time: 0.2, offset: [90, 0] },
  },
  {
    art: 'strike/charge-horse',
    x: -170,
    y: 30,
    at: 0.02,
    time: 0.12,
    scale: [0.4, 0.52],
    offset: [150, 0],
    alpha: 0.75,
    ease: 'quadIn',
    next: { time: 0.2, offset: [90, 0] },
  },
  {
    art: 'strike/charge-horse',
    x: -120,
    y: 4,
    time: 0.14,
    scale: [0.5, 0.68],
    offset: [130, 0],
    ease: 'quadIn',
    next: { time: 0.24, offset: [100, 0], scale: 0.74 },
  },
);
