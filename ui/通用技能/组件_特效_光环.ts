import { effect } from '../普攻/effect';

export default effect({ art: 'level-up', time: 0.6, scale: [0.7, 1.1] });
