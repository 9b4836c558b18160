import { effect } from '../普攻/effect';

/** A wave breaks over one side of the field. */
export default effect(
  {
    art: 'strike/flood-wave',
    x: -300,
    y: -10,
    at: 0.02,
    time: 0.23,
    scale: [0.5, 0.72],
    way: [240, 0],
    ease: 'quadIn',
    alpha: 0.95,
    onwards: { time: 0.4, way: [110, 20] },
  },
  {
    art: 'strike/flood-wave',
    x: -330,
    y: 240,
    time: 0.25,
    scale: [0.6, 0.98],
    way: [270, 0],
    ease: 'quadIn',
    onwards: { time: 0.44, way: [130, 30] },
  },
);
