import { effect } from '../普攻/effect';

export default effect({ art: 'fireball', time: 0.2, scale: [0.8, 0.9], stays: true });
