import { criticalBlow } from './weapon-blow';

/** The thrust of a spear, and it is critical. */
export default criticalBlow('thrust');
