import { effect } from '../普攻/effect';
import { stormCloud } from './side-shapes';

/** A storm gathers over one side of the field. */
export default effect(...stormCloud);
