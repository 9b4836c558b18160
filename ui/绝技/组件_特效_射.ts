import { effect } from '../普攻/effect';

/** An arrow meets somebody. */
export default effect({
  art: 'strike/shot',
  y: -62,
  x: -20,
  time: 0.05,
  scale: [0.5, 0.8],
  turn: [0, 0],
  way: [20, 0],
  ease: 'quadIn',
  onwards: { time: 0.2, scale: 0.9, turn: 0 },
});
