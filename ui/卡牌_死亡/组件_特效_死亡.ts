import { effect } from '../普攻/effect';

/** Somebody falls. */
export default effect(
  { art: 'dust', at: 0.3, time: 0.5, scale: [0.7, 1.2] },
  { art: 'smoke', y: -30, at: 0.5, time: 0.7, scale: [0.6, 1], way: [0, -50], alpha: 0.8 },
);
