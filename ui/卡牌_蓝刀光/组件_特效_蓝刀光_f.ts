import { effect } from '../普攻/effect';

/** The light that a blade leaves in passing. */
export default effect({ art: 'slash', x: 44, y: 0, time: 0.3, scale: [0.7, 1.05], turn: [-34, 14] });
