import { effect } from '../普攻/effect';

/** A buff. */
export default effect({ art: 'buff-up', x: 38, y: -34, time: 0.7, scale: [0.36, 0.5], offset: [0, -34] });
