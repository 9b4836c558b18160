/*
 * Gives the first of the three zombie kinds its own component.
 */
import { shambler } from './shambler';

export default shambler(1);
