import { effect } from '../普攻/effect';
import { fireWave } from './side-shapes';

/** A wall of flames rolls over one side of the battlefield. */
export default effect(...fireWave);
