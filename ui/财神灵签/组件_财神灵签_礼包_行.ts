/*
 * Builds one row of the gift shop from its shared template.
 */
import { shopPack } from '../样板/fairs/gift-shop';

export default shopPack(4);
