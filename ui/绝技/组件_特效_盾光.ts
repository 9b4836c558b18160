import { effect } from '../普攻/effect';

/** A dome of scales closes over the own side. */
export default effect({
  art: 'strike/shield-light',
  x: -96,
  y: 262,
  time: 0.2,
  scale: [0.7, 1.5],
  ease: 'cubicOut',
  onwards: { time: 0.8, scale: 1.54 },
});
