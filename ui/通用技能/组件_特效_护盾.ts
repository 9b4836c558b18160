import { effect } from '../普攻/effect';

/** A shield closes around somebody. */
export default effect({ art: 'shield', y: -62, time: 0.75, scale: [1.5, 0.95], ease: 'backOut' });
