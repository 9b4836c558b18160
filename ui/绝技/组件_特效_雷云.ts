import { effect } from '../普攻/effect';
import { stormCloud } from './side-shapes';

/** A storm gathers above one side of the battlefield. */
export default effect(...stormCloud);
