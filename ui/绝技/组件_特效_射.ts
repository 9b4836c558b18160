import { weaponBlow } from './weapon-blow';

/** An arrow meets somebody. */
export default weaponBlow('shot');
