import { criticalBlow } from './weapon-blow';

/** An arrow meets somebody, and it is critical. */
export default criticalBlow('shot');
