import { effect } from '../普攻/effect';

/** A fighter's shield breaks in two. */
export default effect(
  {
    art: 'strike/breach-half-left',
    x: 0,
    y: -60,
    time: 0.05,
    scale: [0.5, 0.6],
    next: { time: 0.5, offset: [-64, 30], turn: -60 },
  },
  {
    art: 'strike/breach-half-right',
    x: 0,
    y: -60,
    time: 0.05,
    scale: [0.5, 0.6],
    next: { time: 0.5, offset: [64, 26], turn: 70 },
  },
);
