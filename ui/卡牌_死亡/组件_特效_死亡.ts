import { effect } from '../普攻/effect';

/** His armour flies apart, his body hits the ground, his soul leaves him. */
export default effect(
  {
    art: 'strike/death-plates',
    y: -10,
    time: 0.3,
    scale: [0.3, 0.8],
    ease: 'cubicOut',
    onwards: { time: 0.3, way: [0, 60], scale: 0.86 },
  },
  { art: 'strike/dust-wall', x: -40, y: 6, at: 0.34, time: 0.6, scale: [0.2, 0.56], ease: 'cubicOut' },
  { art: 'soul', x: -30, y: -34, at: 0.5, time: 0.9, scale: [0.5, 1.3], way: [0, -120], ease: 'quadOut' },
);
