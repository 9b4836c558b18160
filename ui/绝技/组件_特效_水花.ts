import { effect } from '../普攻/effect';

/** Water breaks on somebody. */
export default effect({
  art: 'strike/flood-splash',
  y: 4,
  time: 0.09,
  scale: [0.25, 0.8],
  ease: 'cubicOut',
  onwards: { time: 0.34, scale: 0.72, way: [0, 14] },
});
