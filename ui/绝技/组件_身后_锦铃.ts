import { halo } from './halo';

/** Bells on brocade. */
export default halo('bells');
