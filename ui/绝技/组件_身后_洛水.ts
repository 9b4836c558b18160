import { halo } from './halo';

/** Ring with waves. */
export default halo('waves');
