import { effect } from '../普攻/effect';

/** Ice breaks out of the ground around somebody. */
export default effect(
  { art: 'ice', x: -24, y: -4, at: 0.06, time: 0.7, scale: [0.2, 0.7], ease: 'backOut' },
  { art: 'ice', x: 26, y: -2, at: 0.1, time: 0.7, scale: [0.2, 0.65], ease: 'backOut' },
  { art: 'ice', y: 6, time: 0.75, scale: [0.2, 0.95], ease: 'backOut' },
);
