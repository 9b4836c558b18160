/*
 * The orange arrow, at 0.95 of its drawn size.
 */
import { arrow } from './arrow';

export default arrow('orange', 0.95);
