import { criticalHit } from './weapon-hit';

/** An arrow meets somebody, and it is critical. */
export default criticalHit('shot');
