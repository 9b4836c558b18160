import { effect } from '../普攻/effect';

/** A debuff. */
export default effect({ art: 'buff-down', x: 38, y: -66, time: 0.7, scale: [0.36, 0.5], offset: [0, 34] });
