import { effect } from '../普攻/effect';
import { floodWave } from './side-shapes';

/** A wave breaks over one side of the battlefield. */
export default effect(...floodWave);
