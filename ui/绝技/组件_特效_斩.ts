import { weaponHit } from './weapon-hit';

/** Hit of a blade. */
export default weaponHit('cut');
