import { effect } from '../普攻/effect';
import { dome } from './side-shapes';

/** A dome of scales closes over the own side. */
export default effect(...dome);
