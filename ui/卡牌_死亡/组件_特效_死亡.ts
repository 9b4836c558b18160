import { effect } from '../普攻/effect';

/** A fighter's death: the dust of his fall, and his soul that rises. */
export default effect(
  { art: 'strike/dust-wall', x: -40, y: 6, at: 0.34, time: 0.6, scale: [0.2, 0.56], ease: 'cubicOut' },
  { art: 'soul', x: -30, y: -34, at: 0.5, time: 0.9, scale: [0.5, 1.3], offset: [0, -120], ease: 'quadOut' },
);
