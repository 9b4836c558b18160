import { effect } from '../普攻/effect';

/** A bronze wedge breaks through the front row. */
export default effect({
  art: 'strike/breach-wedge',
  x: -110,
  time: 0.1,
  scale: [0.5, 0.86],
  offset: [140, 0],
  ease: 'quadIn',
  next: { time: 0.36, offset: [50, 0] },
});
