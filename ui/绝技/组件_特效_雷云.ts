import { effect } from '../普攻/effect';

/** A storm gathers over one side of the field. */
export default effect({
  art: 'strike/thunder-cloud',
  x: -40,
  y: -500,
  time: 0.22,
  scale: [0.5, 0.92],
  ease: 'cubicOut',
  onwards: { time: 0.75, scale: 0.98 },
});
