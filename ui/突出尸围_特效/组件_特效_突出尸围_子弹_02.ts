/*
 * The purple arrow, at 0.85 of its drawn size.
 */
import { arrow } from './arrow';

export default arrow('purple', 0.85);
