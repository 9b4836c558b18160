import { weaponHit } from './weapon-hit';

/** Something heavy comes down. */
export default weaponHit('crush');
