import { weaponHit } from './weapon-hit';

/** Hit of a spear. */
export default weaponHit('thrust');
