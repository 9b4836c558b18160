import { effect, overSide } from '../普攻/effect';
import { willow } from './side-shapes';

/** A reed flute calls up swaying willows on the own side. */
export default effect(...overSide('own', willow));
