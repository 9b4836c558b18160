import { weaponHit } from './weapon-hit';

/** Hit of a heavy weapon. */
export default weaponHit('crush');
