import { effect } from '../普攻/effect';

/** Dust flies up from under somebody's feet. */
export default effect(
  { art: 'dust', x: -22, time: 0.45, scale: [0.4, 1.05], way: [-26, -6] },
  { art: 'dust', x: 26, time: 0.45, scale: [0.4, 0.85], way: [22, -4] },
);
