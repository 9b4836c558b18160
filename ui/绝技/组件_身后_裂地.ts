import { effect } from '../普攻/effect';

/** The ground breaks under a fighter who is hit. */
export default effect({
  art: 'strike/crater',
  time: 0.08,
  scale: [0.4, 0.85],
  ease: 'cubicOut',
  next: { time: 0.9, scale: 0.88 },
});
