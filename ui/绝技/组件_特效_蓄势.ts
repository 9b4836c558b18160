import { effect, type Layer } from '../普攻/effect';

/** Directions from which sparks fly to the fighter's chest, in degrees. */
const rays = [-160, -115, -70, -20, 25, 155];
const distance = 120;

const mote = (angle: number, index: number): Layer => {
  const direction = [-Math.cos((angle * Math.PI) / 180), -Math.sin((angle * Math.PI) / 180)] as const;
  return {
    art: 'spark',
    x: -distance * direction[0],
    y: -60 - distance * direction[1],
    at: 0.05 * index,
    time: 0.32,
    scale: [2.6, 1],
    offset: [distance * direction[0], distance * direction[1]],
    ease: 'quadIn',
  };
};

/** A fighter gathers strength for an active skill. */
export default effect(
  { art: 'strike/light', time: 0.65, scale: [0.3, 0.8], alpha: 0.55, additive: true, ease: 'quadOut' },
  { art: 'shockwave', time: 0.42, scale: [1.3, 0.4], ease: 'quadIn' },
  { art: 'strike/focus', y: -60, time: 0.4, scale: [0.5, 0.2], alpha: 0.8, ease: 'quadIn' },
  ...rays.map(mote),
);
