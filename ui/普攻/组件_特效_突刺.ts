import { effect } from './effect';

/** The thrust of a spear. */
export default effect({ art: 'thrust', time: 0.24, scale: [0.7, 1.1], way: [40, 0] });
