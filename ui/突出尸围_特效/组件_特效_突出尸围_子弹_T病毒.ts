/*
 * The green arrow, at the default 0.8 of its drawn size.
 */
import { arrow } from './arrow';

export default arrow('green');
