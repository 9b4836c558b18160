import { halo } from './halo';

/** Ring with the blades of halberds. */
export default halo('halberds');
