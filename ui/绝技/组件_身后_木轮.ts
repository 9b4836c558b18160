import { halo } from './halo';

/** Ring with the cogwheel of a machine. */
export default halo('cogwheel');
