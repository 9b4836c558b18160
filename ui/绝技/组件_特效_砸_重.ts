import { criticalBlow } from './weapon-blow';

/** Something heavy comes down, and it is critical. */
export default criticalBlow('crush');
