/*
 * Exports the component that `waitingGoods` builds when it is called without arguments.
 */
import { waitingGoods } from './goods';

export default waitingGoods();
