import { effect, overSide } from '../普攻/effect';
import { fireWave } from './side-shapes';

/** Fire spreads through the enemy's camp. */
export default effect(...overSide('other', fireWave));
