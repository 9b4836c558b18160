import { effect } from './effect';

/** The sweep of a blade. */
export default effect({ art: 'slash', time: 0.28, scale: [0.8, 1.15], turn: [-34, 12], way: [14, 0] });
