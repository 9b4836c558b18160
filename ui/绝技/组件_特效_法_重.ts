import { criticalHit } from './weapon-hit';

/** Critical hit of a spell. */
export default criticalHit('spell');
