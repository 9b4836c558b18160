import { weaponBlow } from './weapon-blow';

/** Something heavy comes down. */
export default weaponBlow('crush');
