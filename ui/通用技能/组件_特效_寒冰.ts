import { effect } from '../普攻/effect';

export default effect({ art: 'ice', time: 0.8, scale: [0.7, 1.1] });
