import { halo } from './halo';

/** Waves. */
export default halo('waves');
