import { effect } from '../普攻/effect';

/** Somebody hits the ground, and his soul leaves him. */
export default effect(
  { art: 'dust', x: -46, at: 0.3, time: 0.5, scale: [0.5, 1.15], way: [-24, -6] },
  { art: 'dust', x: 10, at: 0.3, time: 0.5, scale: [0.5, 0.9], way: [18, -4] },
  { art: 'soul', x: -30, y: -34, at: 0.45, time: 0.8, scale: [0.4, 0.95], way: [0, -110], ease: 'quadOut' },
);
