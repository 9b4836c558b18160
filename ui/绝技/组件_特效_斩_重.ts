import { criticalHit } from './weapon-hit';

/** The sweep of a blade, and it is critical. */
export default criticalHit('cut');
