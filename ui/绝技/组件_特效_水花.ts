import { effect } from '../普攻/effect';

/** Water splashes over a fighter. */
export default effect({
  art: 'strike/flood-splash',
  y: 4,
  time: 0.09,
  scale: [0.2, 0.5],
  ease: 'cubicOut',
  next: { time: 0.34, scale: 0.46, offset: [0, 14] },
});
