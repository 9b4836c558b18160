import { effect } from '../普攻/effect';

/** The ground breaks under a heavy blow. */
export default effect(
  { art: 'crack', time: 0.9, scale: [0.5, 1.1] },
  { art: 'shockwave', time: 0.45, scale: [0.25, 1.35] },
  { art: 'dust', x: -50, at: 0.04, time: 0.55, scale: [0.5, 1.2], way: [-40, -12] },
  { art: 'dust', x: 56, at: 0.04, time: 0.55, scale: [0.5, 1.1], way: [40, -10] },
);
