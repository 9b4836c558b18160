import { effect } from '../普攻/effect';

/** Willow sways over the own side, dew falls from it. */
export default effect({
  art: 'strike/heal-willow',
  x: 6,
  y: -300,
  time: 0.24,
  scale: [0.8, 0.88],
  turn: [-7, 2],
  ease: 'cubicOut',
  onwards: { time: 0.9, turn: -3 },
});
