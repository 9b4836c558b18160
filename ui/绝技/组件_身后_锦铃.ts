import { halo } from './halo';

/** Ring with bells on brocade. */
export default halo('bells');
