import { weaponBlow } from './weapon-blow';

/** A spell meets somebody. */
export default weaponBlow('spell');
