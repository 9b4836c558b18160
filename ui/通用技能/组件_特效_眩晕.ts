import { effect } from '../普攻/effect';

export default effect({ art: 'stun', time: 0.9, scale: [0.7, 1.1], y: -140 });
