import { halo } from './halo';

/** The blades of a halberd. */
export default halo('halberds');
