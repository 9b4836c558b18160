import { weaponBlow } from './weapon-blow';

/** The sweep of a blade. */
export default weaponBlow('cut');
