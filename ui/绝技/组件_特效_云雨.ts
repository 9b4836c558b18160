import { effect, overSide } from '../普攻/effect';
import { stormCloud } from './side-shapes';

/** Storm clouds above the enemies, for a dragon's attack. */
export default effect(...overSide('other', stormCloud, 0.3));
