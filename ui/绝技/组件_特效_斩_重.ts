import { criticalHit } from './weapon-hit';

/** Critical hit of a blade. */
export default criticalHit('cut');
