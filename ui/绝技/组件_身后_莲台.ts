import { effect } from '../普攻/effect';

/** Lotus petals open behind a fighter. */
export default effect({
  art: 'strike/revive-lotus-back',
  y: 8,
  time: 0.3,
  scale: [0.2, 0.62],
  ease: 'backOut',
  next: { time: 0.9, scale: 0.66 },
});
