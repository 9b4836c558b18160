import { halo } from './halo';

/** Ring with the plates of a turtle's shell. */
export default halo('shell');
