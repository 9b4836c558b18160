import { weaponHit } from './weapon-hit';

/** Hit of an arrow. */
export default weaponHit('shot');
