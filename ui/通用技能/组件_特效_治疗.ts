import { effect } from '../普攻/effect';

/** A heal. */
export default effect({ art: 'heal', time: 0.8, scale: [0.75, 1.05], ease: 'cubicOut' });
