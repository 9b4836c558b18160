/*
 * Hero card at scale 1, used by the list of heroes.
 */
import { heroCardOf } from './hero-card';

export default heroCardOf(1);
