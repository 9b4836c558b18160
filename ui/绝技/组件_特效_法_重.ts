import { criticalBlow } from './weapon-blow';

/** A spell meets somebody, and it is critical. */
export default criticalBlow('spell');
