/*
 * Exports the shared `cell` as it is, without level, stars or additions.
 */
import { cell } from './cell';

export default cell();
