import { criticalHit } from './weapon-hit';

/** Critical hit of an arrow. */
export default criticalHit('shot');
