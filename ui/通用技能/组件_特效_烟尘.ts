import { effect } from '../普攻/effect';

/** Dust flies up from a fighter's feet. */
export default effect(
  { art: 'dust', x: -22, time: 0.6, scale: [0.6, 1.7], offset: [-44, -10], ease: 'cubicOut' },
  { art: 'dust', x: 26, time: 0.5, scale: [0.5, 1.2], offset: [26, -4], ease: 'cubicOut' },
  { art: 'dust', x: 4, at: 0.06, time: 0.6, scale: [0.4, 1.3], offset: [-12, -20], ease: 'cubicOut' },
);
