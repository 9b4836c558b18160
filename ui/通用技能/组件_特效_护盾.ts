import { effect } from '../普攻/effect';

/** A shield closes around a fighter. */
export default effect({ art: 'shield', y: -44, time: 0.75, scale: [1, 0.62], alpha: 0.7, ease: 'backOut' });
