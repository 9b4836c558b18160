import { halo } from './halo';

/** A ring of fire. */
export default halo('flames');
