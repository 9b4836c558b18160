import { criticalBlow } from './weapon-blow';

/** The sweep of a blade, and it is critical. */
export default criticalBlow('cut');
