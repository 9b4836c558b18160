import { effect } from '../普攻/effect';

/** Somebody grows weaker. */
export default effect({ art: 'buff-down', y: -100, time: 0.7, scale: [0.6, 0.95], way: [0, 44] });
