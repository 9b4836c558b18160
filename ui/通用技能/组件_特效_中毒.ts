import { effect } from '../普攻/effect';

/** A fighter is poisoned. */
export default effect({ art: 'poison', y: -46, time: 0.8, scale: [0.33, 0.66], offset: [0, -26] });
