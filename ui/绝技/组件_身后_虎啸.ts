import { effect } from '../普攻/effect';

/** A tiger appears behind a shouting fighter. */
export default effect({
  art: 'strike/roar-tiger',
  x: -24,
  y: -96,
  time: 0.16,
  scale: [0.3, 0.78],
  ease: 'backOut',
  next: { time: 1, scale: 0.9, offset: [24, 0] },
});
