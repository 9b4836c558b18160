import { effect } from '../普攻/effect';

/** Lightning strikes a fighter. */
export default effect(
  { art: 'strike/thunder-bolt', time: 0.03, scale: [0.48, 0.5], next: { time: 0.3 } },
  { art: 'strike/light', time: 0.3, scale: [0.5, 1.1], additive: true },
);
