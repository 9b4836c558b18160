import { effect } from '../普攻/effect';

export default effect({ art: 'buff-up', time: 0.7, scale: [0.7, 1.1], y: -80 });
