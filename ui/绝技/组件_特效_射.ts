import { weaponHit } from './weapon-hit';

/** An arrow meets somebody. */
export default weaponHit('shot');
