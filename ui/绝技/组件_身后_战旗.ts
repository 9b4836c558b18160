import { halo } from './halo';

/** Ring with a vanguard's flags. */
export default halo('pennants');
