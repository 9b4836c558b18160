import { weaponHit } from './weapon-hit';

/** Hit of a spell. */
export default weaponHit('spell');
