import { effect } from '../普攻/effect';

/** A fireball that flickers as it flies. */
export default effect({ art: 'fireball', time: 0.1, scale: [0.78, 0.9], ease: 'linear', stays: true });
