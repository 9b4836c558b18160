import { heroCardOf } from './hero-card';

/** Three of them are as wide as four usual ones. */
export default heroCardOf(1.345);
