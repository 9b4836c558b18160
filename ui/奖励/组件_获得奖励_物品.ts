import { goods, namesOnTeal } from './goods';

/** Flies in from below on a gold trail when code plays `t0`. */
export default goods(namesOnTeal, { flies: true });
