import { heroHead } from './hero';

/** For heads below 90 % of their size, at which level, camp and stars are too small to read. */
export default heroHead({ isBare: true });
