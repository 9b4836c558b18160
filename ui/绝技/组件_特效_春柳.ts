import { effect } from '../普攻/effect';
import { willow } from './side-shapes';

/** Willows shed dew on the own side. */
export default effect(...willow);
