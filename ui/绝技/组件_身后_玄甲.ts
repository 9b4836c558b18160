import { halo } from './halo';

/** The plates of a shell. */
export default halo('shell');
