import { effect } from './effect';

/** The sweep of a blade. */
export default effect({ art: 'slash', time: 0.26, scale: [0.75, 1.1], turn: [-28, 10] });
