import { halo } from './halo';

/** The wheel of a machine. */
export default halo('cogwheel');
