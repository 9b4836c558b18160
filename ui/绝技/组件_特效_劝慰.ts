import { effect, overSide } from '../普攻/effect';
import { dome } from './side-shapes';

/** Soothing words protect the own side like a dome. */
export default effect(...overSide('own', dome));
