import { effect, overSide } from '../普攻/effect';
import { fireWave } from './side-shapes';

/** The enemy's camp burns from one end to the other. */
export default effect(...overSide('other', fireWave));
