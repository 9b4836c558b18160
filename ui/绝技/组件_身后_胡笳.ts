import { effect, overSide } from '../普攻/effect';
import { willow } from './side-shapes';

/** Where the reed flute is heard, willow sways as it does at home. */
export default effect(...overSide('own', willow));
