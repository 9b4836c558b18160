import { effect } from '../普攻/effect';

/** A beast's roar spreads from where it lands. */
export default effect(
  ...[0.62, 0.74, 0.86].map(at => ({
    art: 'strike/roar-wave',
    x: 50,
    y: -40,
    at,
    time: 0.3,
    scale: [0.25, 0.7] as const,
    offset: [80, 0] as const,
    ease: 'quadOut' as const,
  })),
);
