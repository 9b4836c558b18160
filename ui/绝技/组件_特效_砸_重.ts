import { criticalHit } from './weapon-hit';

/** Critical hit of a heavy weapon. */
export default criticalHit('crush');
