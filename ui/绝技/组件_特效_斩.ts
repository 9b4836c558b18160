import { effect } from '../普攻/effect';

/** The sweep of a blade. */
export default effect({
  art: 'strike/cut',
  y: 0,
  x: 0,
  time: 0.05,
  scale: [0.6, 0.76],
  turn: [-50, 8],
  way: [0, 0],
  ease: 'quadIn',
  onwards: { time: 0.2, scale: 0.85, turn: 16 },
});
