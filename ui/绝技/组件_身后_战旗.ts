import { halo } from './halo';

/** The flags of a vanguard. */
export default halo('pennants');
