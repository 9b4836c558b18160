import { effect } from '../普攻/effect';

/** A fighter is stunned. */
export default effect({ art: 'stun', y: -138, time: 0.9, scale: [0.6, 1], turn: [-10, 14], ease: 'backOut' });
