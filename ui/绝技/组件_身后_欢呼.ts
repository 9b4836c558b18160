import { effect } from '../普攻/effect';

/** Light rises behind a winner. */
export default effect(
  { art: 'strike/light', time: 1.2, scale: [0.4, 0.8], alpha: 0.45, additive: true, ease: 'cubicOut' },
  { art: 'level-up', time: 1.1, scale: [0.7, 1], ease: 'cubicOut' },
);
