import { effect } from '../普攻/effect';

/** Lightning strikes, flickers and is gone. */
export default effect(
  { art: 'shockwave', time: 0.4, scale: [0.2, 0.9] },
  { art: 'lightning', time: 0.1, scale: [1, 1.05] },
  { art: 'lightning', at: 0.14, time: 0.26, scale: [1.12, 1.05] },
);
