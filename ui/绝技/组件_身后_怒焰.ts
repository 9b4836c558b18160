import { effect } from '../普攻/effect';

/** Flames of rage behind a fighter. */
export default effect({
  art: 'strike/fury-aura',
  y: 8,
  time: 0.3,
  scale: [0.2, 0.86],
  ease: 'backOut',
  next: { time: 0.7, scale: 1 },
});
