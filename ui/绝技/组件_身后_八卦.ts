import { halo } from './halo';

/** Ring with the eight trigrams. */
export default halo('trigrams');
