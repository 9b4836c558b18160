import { effect } from '../普攻/effect';

/** A spell meets somebody. */
export default effect({
  art: 'strike/spell',
  y: -62,
  x: 0,
  time: 0.05,
  scale: [0.2, 0.72],
  turn: [-40, 0],
  way: [0, 0],
  ease: 'quadIn',
  onwards: { time: 0.2, scale: 0.81, turn: 0 },
});
