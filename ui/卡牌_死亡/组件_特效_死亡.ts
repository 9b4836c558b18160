import { effect } from '../普攻/effect';

/** Death of a fighter, in front of him: dust and his rising soul. */
export default effect(
  { art: 'strike/dust-wall', x: -40, y: 6, at: 0.34, time: 0.6, scale: [0.2, 0.56], ease: 'cubicOut' },
  { art: 'soul', x: -30, y: -34, at: 0.5, time: 0.9, scale: [0.5, 1.3], offset: [0, -120], ease: 'quadOut' },
);
