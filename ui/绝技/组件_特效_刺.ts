import { weaponBlow } from './weapon-blow';

/** The thrust of a spear. */
export default weaponBlow('thrust');
