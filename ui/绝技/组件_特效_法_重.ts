import { criticalHit } from './weapon-hit';

/** A spell meets somebody, and it is critical. */
export default criticalHit('spell');
