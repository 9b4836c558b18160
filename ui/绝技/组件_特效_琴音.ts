import { effect } from '../普攻/effect';

/** The sound of a zither runs through the enemies. */
export default effect(
  {
    art: 'strike/melody-zither',
    x: -30,
    y: -40,
    time: 0.16,
    scale: [0.15, 0.34],
    ease: 'backOut',
    next: { time: 0.6, scale: 0.36 },
  },
  ...[0.1, 0.2, 0.3].map(at => ({
    art: 'strike/melody-wave',
    x: 20,
    y: -30,
    at,
    time: 0.2,
    scale: [0.2, 0.5] as const,
    offset: [30, 5] as const,
    ease: 'quadOut' as const,
    next: { time: 0.3, scale: 0.66, offset: [40, 5] as const },
  })),
);
