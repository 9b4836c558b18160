/*
 * Exports the head that `heroHead` builds without the `isBare` option of the small variant.
 */
import { heroHead } from './hero';

export default heroHead();
