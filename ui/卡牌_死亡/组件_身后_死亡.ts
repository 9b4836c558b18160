import { effect } from '../普攻/effect';

/** Ink bursts behind whoever dies. */
export default effect({
  art: 'strike/death-ink',
  y: -66,
  time: 0.07,
  scale: [0.2, 0.62],
  ease: 'cubicOut',
  onwards: { time: 0.5, scale: 0.7 },
});
