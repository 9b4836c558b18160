import { effect } from '../普攻/effect';

/** A fighter catches fire. */
export default effect(
  { art: 'flame', x: -26, y: 4, at: 0.08, time: 0.6, scale: [0.15, 0.42], ease: 'backOut' },
  { art: 'flame', x: 28, y: 2, at: 0.14, time: 0.6, scale: [0.15, 0.38], ease: 'backOut' },
  { art: 'flame', y: 10, time: 0.6, scale: [0.15, 0.46], ease: 'backOut' },
);
