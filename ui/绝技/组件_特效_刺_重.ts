import { criticalHit } from './weapon-hit';

/** The thrust of a spear, and it is critical. */
export default criticalHit('thrust');
