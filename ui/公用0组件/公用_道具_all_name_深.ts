import { namedGoods, onTeal } from './goods';

/** For dark ground. */
export default namedGoods(onTeal);
