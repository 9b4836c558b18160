/*
 * The red arrow, slightly larger than drawn, at 1.05.
 */
import { arrow } from './arrow';

export default arrow('red', 1.05);
