import { effect } from '../普攻/effect';

/** Light falls on one side of the field. */
export default effect(
  { art: 'rays', time: 0.9, scale: [0.5, 1.1], turn: [0, 24], alpha: 0.45, additive: true },
  { art: 'shockwave', time: 0.6, scale: [0.3, 1.8] },
);
