import { effect } from '../普攻/effect';

/** A wall of flames rolls over one side of the field. */
export default effect(
  {
    art: 'strike/fire-wave',
    x: -330,
    y: -40,
    at: 0.02,
    time: 0.23,
    scale: [0.5, 0.7],
    way: [270, 0],
    ease: 'quadIn',
    alpha: 0.95,
    onwards: { time: 0.4, way: [90, 0], scale: 0.74 },
  },
  {
    art: 'strike/fire-wave',
    x: -340,
    y: 210,
    time: 0.25,
    scale: [0.6, 0.92],
    way: [290, 0],
    ease: 'quadIn',
    onwards: { time: 0.42, way: [100, 0], scale: 0.98 },
  },
);
