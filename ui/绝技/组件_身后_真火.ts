import { effect, overSide } from '../普攻/effect';
import { fireWave } from './side-shapes';

/** Flames that accompany a phoenix and reach the enemies as it lands. */
export default effect(...overSide('other', fireWave, 0.4));
