import { effect } from '../普攻/effect';
import { willow } from './side-shapes';

/** Willow sways over the own side, dew falls from it. */
export default effect(...willow);
