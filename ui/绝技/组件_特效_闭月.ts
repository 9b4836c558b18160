import { effect } from '../普攻/effect';

/** The moon rises over one side of the battlefield, wound with a ribbon. */
export default effect(
  {
    art: 'strike/charm-moon',
    x: 10,
    y: -240,
    time: 0.25,
    scale: [0.5, 0.82],
    turn: [-24, 0],
    ease: 'cubicOut',
    next: { time: 0.7, turn: 6 },
  },
  {
    art: 'strike/charm-ribbon',
    x: -260,
    y: 30,
    time: 0.25,
    scale: [0.5, 0.74],
    offset: [240, 0],
    ease: 'quadOut',
    next: { time: 0.6, offset: [70, -12] },
  },
  {
    art: 'strike/charm-ribbon',
    x: -280,
    y: 190,
    at: 0.06,
    time: 0.22,
    scale: [0.5, 0.62],
    turn: [8, 4],
    offset: [250, 0],
    ease: 'quadOut',
    next: { time: 0.6, offset: [70, 12] },
  },
);
