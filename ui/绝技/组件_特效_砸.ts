import { effect } from '../普攻/effect';

/** Something heavy comes down. */
export default effect({
  art: 'strike/crush',
  y: -24,
  x: 0,
  time: 0.05,
  scale: [0.4, 0.66],
  turn: [0, 0],
  way: [0, 24],
  ease: 'quadIn',
  onwards: { time: 0.2, scale: 0.74, turn: 0 },
});
