import { effect } from '../普攻/effect';

export default effect({ art: 'lightning', time: 0.5, scale: [0.7, 1.1] });
