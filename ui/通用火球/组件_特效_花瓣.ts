/*
 * Spins one petal through a full 360 degrees at an even pace.
 */
import { effect } from '../普攻/effect';

export default effect({ art: 'petal', time: 0.5, turn: [0, 360], ease: 'linear', stays: true });
