/*
 * The blue arrow, at 0.85 of its drawn size.
 */
import { arrow } from './arrow';

export default arrow('blue', 0.85);
