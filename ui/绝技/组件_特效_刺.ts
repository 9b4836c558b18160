import { effect } from '../普攻/effect';

/** The thrust of a spear. */
export default effect({
  art: 'strike/thrust',
  y: 0,
  x: -40,
  time: 0.05,
  scale: [0.5, 0.8],
  turn: [0, 0],
  way: [40, 0],
  ease: 'quadIn',
  onwards: { time: 0.2, scale: 0.9, turn: 0 },
});
