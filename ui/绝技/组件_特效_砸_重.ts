import { criticalHit } from './weapon-hit';

/** Something heavy comes down, and it is critical. */
export default criticalHit('crush');
