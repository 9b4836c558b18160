import { halo } from './halo';

/** Spears with red tassels. */
export default halo('spears');
