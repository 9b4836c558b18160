import { effect } from '../普攻/effect';

/** Two crossed strokes of an axe. */
export default effect({
  art: 'strike/fury-cross',
  x: 40,
  time: 0.06,
  scale: [0.3, 0.8],
  turn: [-30, 0],
  ease: 'quadIn',
  next: { time: 0.24, scale: 0.9 },
});
