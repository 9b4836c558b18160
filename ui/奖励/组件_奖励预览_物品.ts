/*
 * Goods with name colours for silk, without the effects of winning.
 */
import { goods, namesOnSilk } from './goods';

export default goods(namesOnSilk);
