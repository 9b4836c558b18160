import { heroHead } from './hero';

/** For heads that are drawn at less than nine tenths of their size: what stands on them could not be read. */
export default heroHead({ isBare: true });
