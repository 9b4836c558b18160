/*
 * Builds goods with a name in the `onSilk` style; the variant for dark backgrounds passes
 * `onTeal`.
 */
import { namedGoods, onSilk } from './goods';

export default namedGoods(onSilk);
