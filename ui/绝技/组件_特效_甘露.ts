import { effect } from '../普攻/effect';

/** Dew falls on a fighter, who stands in a ring of leaves. */
export default effect(
  {
    art: 'strike/heal-ring',
    time: 0.25,
    scale: [0.3, 0.86],
    ease: 'backOut',
    next: { time: 0.6, scale: 0.92 },
  },
  {
    art: 'strike/heal-dew',
    y: -190,
    time: 0.14,
    scale: [0.5, 0.7],
    offset: [0, 104],
    ease: 'quadIn',
    next: { time: 0.1, scale: 1.1 },
  },
  { art: 'heal', at: 0.14, time: 0.6, scale: [0.8, 1.05], alpha: 0.65 },
);
