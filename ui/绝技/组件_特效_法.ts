import { weaponHit } from './weapon-hit';

/** A spell meets somebody. */
export default weaponHit('spell');
