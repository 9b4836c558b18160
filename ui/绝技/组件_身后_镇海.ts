import { effect, overSide } from '../普攻/effect';
import { floodWave } from './side-shapes';

/** A wave that accompanies a tortoise and reaches the enemies as it lands. */
export default effect(...overSide('other', floodWave, 0.4));
