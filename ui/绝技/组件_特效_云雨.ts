import { effect, overSide } from '../普攻/effect';
import { stormCloud } from './side-shapes';

/** Clouds gather over the enemies as a dragon comes. */
export default effect(...overSide('other', stormCloud, 0.3));
