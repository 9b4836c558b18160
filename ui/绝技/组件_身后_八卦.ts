import { halo } from './halo';

/** The eight trigrams. */
export default halo('trigrams');
