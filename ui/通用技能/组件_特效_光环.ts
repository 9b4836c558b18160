import { effect } from '../普攻/effect';

/** A fighter gathers strength. */
export default effect(
  { art: 'shockwave', time: 0.5, scale: [1.1, 0.35] },
  { art: 'level-up', time: 0.6, scale: [0.7, 0.95] },
);
