import { effect } from '../普攻/effect';

/** Somebody grows stronger. */
export default effect({ art: 'buff-up', y: -50, time: 0.7, scale: [0.6, 0.95], way: [0, -46] });
