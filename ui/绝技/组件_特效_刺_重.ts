import { criticalHit } from './weapon-hit';

/** Critical hit of a spear. */
export default criticalHit('thrust');
