import { weaponHit } from './weapon-hit';

/** The sweep of a blade. */
export default weaponHit('cut');
