import { namedGoods, onTeal } from './goods';

/** For dark backgrounds. */
export default namedGoods(onTeal);
