import { weaponHit } from './weapon-hit';

/** The thrust of a spear. */
export default weaponHit('thrust');
