import { effect } from '../普攻/effect';

/** A large lotus opens behind the own side. */
export default effect({
  art: 'strike/revive-lotus-back',
  x: 10,
  y: 200,
  time: 0.25,
  scale: [0.5, 1.8],
  ease: 'backOut',
  next: { time: 0.9, scale: 1.88 },
});
