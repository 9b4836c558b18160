import { effect } from '../普攻/effect';

/** The glaive's cut stays in the air. */
export default effect({
  art: 'strike/strike-gash',
  y: -66,
  time: 0.05,
  scale: [0.3, 0.6],
  ease: 'cubicOut',
  next: { time: 0.34, scale: 0.72 },
});
