/*
 * Makes a pull-down with the shared builder, passing 194 to it.
 */
import { pullDown } from '../公用0组件/pull-down';

export default pullDown(194);
