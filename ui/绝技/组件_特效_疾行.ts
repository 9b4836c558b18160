import { effect } from '../普攻/effect';

/** Wind trails behind a fighter who charges. */
export default effect({
  art: 'strike/rush',
  x: -26,
  y: -58,
  time: 0.27,
  scale: [0.4, 0.95],
  ease: 'quadOut',
});
