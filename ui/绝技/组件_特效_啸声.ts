import { effect } from '../普攻/effect';

/** A shout runs through the enemies. */
export default effect(
  { art: 'strike/roar-wave', x: 70, at: 0, time: 0.3, scale: [0.3, 0.8], offset: [150, 0], ease: 'quadOut' },
  {
    art: 'strike/roar-wave',
    x: 70,
    at: 0.1,
    time: 0.3,
    scale: [0.3, 0.95],
    offset: [150, 0],
    ease: 'quadOut',
  },
  {
    art: 'strike/roar-wave',
    x: 70,
    at: 0.2,
    time: 0.3,
    scale: [0.3, 1.1],
    offset: [150, 0],
    ease: 'quadOut',
  },
);
