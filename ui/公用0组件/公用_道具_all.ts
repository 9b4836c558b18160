/*
 * Exports the component that `anyGoods` builds when it is called without arguments.
 */
import { anyGoods } from './goods';

export default anyGoods();
