import { heroCardOf } from './hero-card';

/** Scaled so that three of these cards are as wide as four usual ones. */
export default heroCardOf(1.345);
