import { halo } from './halo';

/** Ring with flames. */
export default halo('flames');
